/*
 * Gives two refusals their own error classes, which carry the wait or the phone that the caller
 * needs, and can keep the original error as their cause.
 */
import { HttpError } from '#/core/http/http-error';

const DEFAULT_WAIT_SECONDS = 60;

export class TooManyRequestsError extends Error {
  override readonly name = 'TooManyRequestsError';

  constructor(
    readonly retryAfterSeconds: number,
    options?: ErrorOptions,
  ) {
    super('TooManyRequests', options);
  }
}

export class PhoneTakenError extends Error {
  override readonly name = 'PhoneTakenError';

  constructor(
    readonly phone: string,
    options?: ErrorOptions,
  ) {
    super('PhoneTaken', options);
  }
}

/** Names the refusal of too many requests, and leaves every other error as it is. */
export function tooManyOr(error: unknown): unknown {
  // A wait of 0 is kept, since ?? falls back only on null or undefined.
  return error instanceof HttpError && error.status === 429
    ? new TooManyRequestsError(error.retryAfterSeconds ?? DEFAULT_WAIT_SECONDS, { cause: error })
    : error;
}

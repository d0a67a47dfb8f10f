/*
 * Turns the server's refusals into errors that screens can tell apart by class. The repository
 * passes what it catches to refusalOr, which looks up the error code.
 */
import { HttpError } from '#/core/http/http-error';
import { tooManyOr } from '#/modules/auth';

export class InvalidReauthError extends Error {
  override readonly name = 'InvalidReauthError';
  override readonly message = 'InvalidReauth';
}

export class ConfirmationMismatchError extends Error {
  override readonly name = 'ConfirmationMismatchError';
  override readonly message = 'ConfirmationMismatch';
}

export class ReauthUnavailableError extends Error {
  override readonly name = 'ReauthUnavailableError';
  override readonly message = 'ReauthUnavailable';
}

export class DeletionRunningError extends Error {
  override readonly name = 'DeletionRunningError';
  override readonly message = 'DeletionRunning';
}

/**
 * The key may be null because an HttpError need not carry a code; null finds no entry.
 */
const BY_CODE = new Map<string | null, new (message?: string, options?: ErrorOptions) => Error>([
  ['TOKEN_INVALID', InvalidReauthError],
  ['CONFIRMATION_MISMATCH', ConfirmationMismatchError],
  ['REAUTH_UNAVAILABLE', ReauthUnavailableError],
  ['ACCOUNT_DELETION_RUNNING', DeletionRunningError],
]);

/** What the server's refusal means; every other error stays as it is. */
export function refusalOr(error: unknown): unknown {
  // A 429 skips the table, since it can carry TOKEN_INVALID too: it is about the number of tries,
  // not the proof.
  const Refusal = error instanceof HttpError && error.status !== 429 && BY_CODE.get(error.code);
  return Refusal ? new Refusal(undefined, { cause: error }) : tooManyOr(error);
}

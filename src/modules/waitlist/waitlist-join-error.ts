import { HttpError } from '#/core/http/http-error';
import type { TranslationKey } from '#/core/texts/translation-key';

/** Why the consumer could not join, as the text to show. */
export class WaitlistJoinError extends Error {
  override readonly name = 'WaitlistJoinError';

  constructor(
    readonly messageKey: TranslationKey,
    options?: ErrorOptions,
  ) {
    super(messageKey, options);
  }
}

export function toJoinError(cause: unknown): WaitlistJoinError {
  return new WaitlistJoinError(messageKeyOf(cause), { cause });
}

function messageKeyOf(cause: unknown): TranslationKey {
  if (!(cause instanceof HttpError)) return 'quorvane.waitlist.error.generic';
  if (cause.code === 'RANGE_NOT_FUTURE') return 'quorvane.waitlist.error.past';
  return cause.status === 404 || cause.code === 'EMPLOYEE_SERVICE_MISMATCH'
    ? 'quorvane.waitlist.error.unavailable'
    : 'quorvane.waitlist.error.generic';
}

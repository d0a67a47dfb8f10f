import type { TextParams } from '#/core/texts/dictionary';
import type { TranslationKey } from '#/core/texts/translation-key';
import { TooManyRequestsError } from '#/modules/auth';

/** The text that tells the user what went wrong, if anything did. */
export function describeFailure(
  failure: Error | null,
  usualText: TranslationKey,
): { error: TranslationKey | null; errorParams?: TextParams } {
  if (failure instanceof TooManyRequestsError) {
    return {
      error: 'quorvane.auth.error.too-many-requests',
      errorParams: { seconds: failure.retryAfterSeconds },
    };
  }
  return { error: failure && usualText };
}

import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';

/** Why a translation wasn't saved. */
export function translationErrorKey(error: unknown): TranslationKey {
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  if (!(error instanceof HttpError)) return 'quorvane.clients.needs-network';
  return error.code === 'LANGUAGE_NOT_TRANSLATABLE'
    ? 'quorvane.translations.error-language'
    : 'quorvane.translations.error-save';
}

import { HttpError } from '#/core/http/http-error';
import { CHANGED_MEANWHILE, writeErrorKey } from '#/core/query/write-error-key';
import { InvalidTranslationError } from '#/core/texts/translated-text';
import type { TranslationKey } from '#/core/texts/translation-key';

/** Why a translation wasn't saved. */
export function translationErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidTranslationError) return CHANGED_MEANWHILE;
  const isLanguageGone = error instanceof HttpError && error.code === 'LANGUAGE_NOT_TRANSLATABLE';
  return isLanguageGone
    ? 'quorvane.translations.error-language'
    : writeErrorKey(error, 'quorvane.translations.error-save');
}

import { HttpError } from '#/core/http/http-error';
import type { TranslationKey } from '#/core/texts/translation-key';

/** What people are told, by the server's code or status; `other` for everything else. */
type FailureKeys = Readonly<Partial<Record<string, TranslationKey>> & { other: TranslationKey }>;

export const CATEGORY_FAILURES: FailureKeys = {
  CATEGORY_NOT_EMPTY: 'quorvane.business.categories.error-not-empty',
  CATEGORY_IN_USE: 'quorvane.business.categories.error-in-use',
  CATEGORY_NOT_AVAILABLE: 'quorvane.business.categories.error-not-available',
  other: 'quorvane.business.categories.error-generic',
};

export const SERVICE_FAILURES: FailureKeys = {
  404: 'quorvane.business.service.error-category-gone',
  other: 'quorvane.business.service.error-save',
};

export const TRANSLATION_FAILURES: FailureKeys = {
  LANGUAGE_NOT_TRANSLATABLE: 'quorvane.translations.error-language',
  404: 'quorvane.translations.error-gone',
  other: 'quorvane.translations.error-save',
};

export const ARTIST_FAILURES: FailureKeys = {
  EMAIL_TAKEN: 'quorvane.business.artist.error-email-taken',
  EMAIL_INACTIVE: 'quorvane.business.artist.error-email-inactive',
  ARTIST_EMAIL_LOCKED: 'quorvane.business.artist.error-email-locked',
  ARTIST_DAILY_LIMIT: 'quorvane.business.artist.error-daily-limit',
  ARTIST_NOT_INVITED: 'quorvane.business.artist.error-not-invited',
  ARTIST_NO_ACCESS: 'quorvane.business.artist.error-no-access',
  CANNOT_DEACTIVATE_SELF: 'quorvane.business.artist.error-self',
  404: 'quorvane.business.artist.error-service-gone',
  other: 'quorvane.business.artist.error-save',
};

/** A code says more than the status. */
export function failureKey(error: unknown, keys: FailureKeys): TranslationKey {
  const { code, status } = error instanceof HttpError ? error : { code: null, status: 0 };
  return keys[code ?? ''] ?? keys[status] ?? keys.other;
}

import { PhotoNotSavedError } from '#/core/query/photo-not-saved-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { t } from '#/core/texts/t';
import type { TranslationKey } from '#/core/texts/translation-key';
import { showAlert } from '#/ui/kit/show-alert';

import { catalogErrorKey } from './catalog-error-key';

/** Tells why something of the catalog wasn't saved, or that nobody knows whether it was. */
export function showCatalogFailure(error: unknown, otherwise: TranslationKey): void {
  const cause = error instanceof PhotoNotSavedError ? error.cause : error;
  const reason = t(catalogErrorKey(cause, otherwise));
  if (cause instanceof UnknownOutcomeError) showAlert({ title: reason });
  else showAlert({ title: t('quorvane.business.save-failed'), message: reason });
}

import { isMissing } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { CHANGED_MEANWHILE } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import { CatalogSaveError } from '#/modules/business-catalog';

/** Why something of the catalog wasn't saved; `otherwise` where nothing more is known. */
export function catalogErrorKey(error: unknown, otherwise: TranslationKey): TranslationKey {
  if (error instanceof CatalogSaveError) return error.messageKey;
  if (isMissing(error)) return CHANGED_MEANWHILE;
  return error instanceof UnknownOutcomeError ? 'quorvane.common.unknown-outcome' : otherwise;
}

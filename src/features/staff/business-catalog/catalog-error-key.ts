import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import { CatalogSaveError } from '#/modules/business-catalog';

/** Why something of the catalog wasn't saved; `otherwise` where nothing more is known. */
export function catalogErrorKey(error: unknown, otherwise: TranslationKey): TranslationKey {
  if (error instanceof CatalogSaveError) return error.messageKey;
  return error instanceof UnknownOutcomeError ? 'quorvane.common.unknown-outcome' : otherwise;
}

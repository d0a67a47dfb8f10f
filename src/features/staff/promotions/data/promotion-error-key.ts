import { writeErrorKey } from '#/core/query/write-error-key';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidPromotionError } from '#/modules/promotions';

/** Why a promotion wasn't saved or deleted. */
export function promotionErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidPromotionError) return `quorvane.promotions.problem.${error.problem}`;
  return writeErrorKey(error, 'quorvane.promotions.save-failed');
}

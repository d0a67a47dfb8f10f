import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { TranslationKey } from '#/core/texts/translation-key';
import { InvalidPromotionError } from '#/modules/promotions';

/** Why a promotion wasn't saved or deleted. */
export function promotionErrorKey(error: unknown): TranslationKey {
  if (error instanceof InvalidPromotionError) return `quorvane.promotions.problem.${error.problem}`;
  if (error instanceof UnknownOutcomeError) return 'quorvane.common.unknown-outcome';
  return error instanceof HttpError ? 'quorvane.promotions.save-failed' : 'quorvane.clients.needs-network';
}

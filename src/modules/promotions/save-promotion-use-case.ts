import type { LastTry } from '#/core/query/save-new-record';
import { saveOverNewest } from '#/core/query/save-over-newest';

import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { mergeRules } from './merge-rules';
import { NEW_PROMOTION, promotionInput } from './promotion-rules';
import type { Promotion, PromotionDraft } from './promotion-schemas';

export interface PromotionSave extends LastTry {
  /** As it was when its form opened; null for a new one. */
  promotion: Promotion | null;
  /** Only what was changed: the rest stays as others have left it. */
  changes: Partial<PromotionDraft>;
}

export class SavePromotionUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(companyId: string, { promotion, changes, otherIds }: PromotionSave): Promise<void> {
    const inputOver = (stored: Promotion | null) => {
      const draft = { ...NEW_PROMOTION, ...stored, ...changes };
      const rules =
        promotion && changes.rules && mergeRules(stored?.rules ?? [], promotion.rules, changes.rules);
      return promotionInput(rules ? { ...draft, rules } : draft);
    };
    const input = inputOver(promotion);
    await saveOverNewest({
      id: promotion?.id,
      otherIds,
      readAll: () => this.promotions.syncPromotions(companyId),
      isLike: ({ name }) => name === input.name,
      send: (id, newest) =>
        this.promotions.savePromotion(companyId, id ?? null, newest ? inputOver(newest) : input),
    });
  }
}

import { saveNewRecord } from '#/core/query/save-new-record';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { promotionInput } from './promotion-rules';
import type { Promotion, PromotionDraft } from './promotion-schemas';

export interface PromotionSave {
  /** As it was when its form opened; null for a new one. */
  promotion: Promotion | null;
  /** Only what was changed: the rest stays as others have left it. */
  changes: Partial<PromotionDraft>;
  /** When it is in doubt whether a new promotion was saved: those that were there before. */
  otherIds?: ReadonlySet<string>;
}

const NEW: PromotionDraft = { name: '', description: '', active: true, rules: [] };

export class SavePromotionUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(companyId: string, { promotion, changes, ...tried }: PromotionSave): Promise<void> {
    const input = promotionInput({ ...NEW, ...promotion, ...changes });
    const readAll = () => this.promotions.syncPromotions(companyId);
    const promotions = await readAll();
    const otherIds = tried.otherIds ?? new Set(promotions.map(({ id }) => id));
    const isAdded = ({ id, name }: Promotion) => !otherIds.has(id) && name === input.name;

    const newest = promotions.find((other) => (promotion ? other.id === promotion.id : isAdded(other)));
    const former = newest ?? promotion;
    if (former) {
      // One that others have deleted is refused by the server, not made anew.
      const body = promotionInput({ ...former, ...changes });
      await settleWrite({
        send: () => this.promotions.savePromotion(companyId, former.id, body),
        isRepeatable: true,
      });
    } else {
      await saveNewRecord<unknown>(
        () => this.promotions.savePromotion(companyId, null, input),
        async () => (await readAll()).find(isAdded),
        otherIds,
      );
    }
  }
}

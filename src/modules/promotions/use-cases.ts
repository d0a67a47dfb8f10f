import { settleWrite } from '#/core/query/settle-write';

import type { DeltaPromotionsRepository } from './delta-promotions-repository';
import { sortPromotions } from './promotion-rules';
import type { Promotion } from './promotion-schemas';

export class GetLocalPromotionsUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(companyId: string): Promise<Promotion[] | null> {
    const stored = await this.promotions.getLocalPromotions(companyId);
    return stored && sortPromotions(stored);
  }
}

export class SyncPromotionsUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  async execute(companyId: string): Promise<Promotion[]> {
    return sortPromotions(await this.promotions.syncPromotions(companyId));
  }
}

export class DeletePromotionUseCase {
  constructor(private readonly promotions: DeltaPromotionsRepository) {}

  execute(companyId: string, promotionId: string) {
    return settleWrite({
      asked: ['deletePromotion', companyId, promotionId],
      send: () => this.promotions.deletePromotion(companyId, promotionId),
      isDone: async () =>
        (await this.promotions.syncPromotions(companyId)).every(({ id }) => id !== promotionId),
    });
  }
}

import type { Infrastructure } from '#/core/infrastructure';

import { DeltaPromotionsRepository } from './delta-promotions-repository';
import { SavePromotionTranslationUseCase } from './save-promotion-translation-use-case';
import { SavePromotionUseCase } from './save-promotion-use-case';
import { DeletePromotionUseCase, GetLocalPromotionsUseCase, SyncPromotionsUseCase } from './use-cases';

export function createPromotionsModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const promotions = new DeltaPromotionsRepository(staffHttpClient, rowStore);
  return {
    getLocalPromotionsUseCase: new GetLocalPromotionsUseCase(promotions),
    syncPromotionsUseCase: new SyncPromotionsUseCase(promotions),
    savePromotionUseCase: new SavePromotionUseCase(promotions),
    savePromotionTranslationUseCase: new SavePromotionTranslationUseCase(promotions),
    deletePromotionUseCase: new DeletePromotionUseCase(promotions),
  };
}

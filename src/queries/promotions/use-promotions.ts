import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { type Promotion, PROMOTIONS_COLLECTION } from '#/modules/promotions';

import { promotionsKey } from './promotions-key';

export function usePromotions(companyId: string, enabled = true): LocalFirstResult<Promotion[]> {
  const { getLocalPromotionsUseCase, syncPromotionsUseCase } = useContainer();
  const promotions = useLocalFirst(
    [...promotionsKey(companyId), 'list'],
    () => getLocalPromotionsUseCase.execute(companyId),
    () => syncPromotionsUseCase.execute(companyId),
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(PROMOTIONS_COLLECTION, null, promotions.refetch, enabled);
  return promotions;
}

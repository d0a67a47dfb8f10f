import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
import { useSettledWrite } from '#/core/query/use-settled-write';
import { refreshCatalog } from '#/features/business-catalog/refresh-catalog';
import type { ServiceCategoryChoices } from '#/modules/business-catalog';

import { categoryChoicesKey } from './use-service-category-choices';

/** Takes all that the company offers, in its order. */
export function useSetServiceCategories(companyId: string) {
  const { setServiceCategoriesUseCase } = useContainer();
  return useSettledWrite({
    send: (ids: string[]) =>
      settleWrite({ send: () => setServiceCategoriesUseCase.execute(companyId, ids), isRepeatable: true }),
    show: async (client, ids, selectedIds = ids) => {
      client.setQueryData<ServiceCategoryChoices>(
        categoryChoicesKey(companyId),
        (choices) => choices && { ...choices, selectedIds },
      );
    },
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

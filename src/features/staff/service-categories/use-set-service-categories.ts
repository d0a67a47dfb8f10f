import { useMutationState } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { CategoriesChange, ServiceCategoryChoices } from '#/modules/business-catalog';
import { refreshCatalog } from '#/queries/business-catalog/refresh-catalog';

import { categoryChoicesKey } from './use-service-category-choices';

export function useSetServiceCategories(companyId: string) {
  const { setServiceCategoriesUseCase } = useContainer();
  return useRefreshedWrite({
    mutationKey: categoryChoicesKey(companyId),
    send: (change: CategoriesChange) => setServiceCategoriesUseCase.execute(companyId, change),
    show: async (client, _change, selectedIds) => {
      client.setQueryData<ServiceCategoryChoices>(
        categoryChoicesKey(companyId),
        (choices) => choices && { ...choices, selectedIds },
      );
    },
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

/** What is on its way to the server, also from a screen that was left meanwhile. */
export function useCategoriesOnTheirWay(companyId: string): string[] | undefined {
  const changes = useMutationState({
    filters: { mutationKey: categoryChoicesKey(companyId), status: 'pending' },
    select: ({ state }) => state.variables as CategoriesChange,
  });
  return changes.at(-1)?.ids;
}

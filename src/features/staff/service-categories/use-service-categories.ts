import { useState } from 'react';

import { showCatalogFailure } from '#/features/staff/business-catalog/show-catalog-failure';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { useServiceCategoryChoices } from './use-service-category-choices';
import { useCategoriesOnTheirWay, useSetServiceCategories } from './use-set-service-categories';

/** What a company may offer, and what it does. Each change is sent at once, and shows until it is refused. */
export function useServiceCategories(companyId: string) {
  const { data, isFetching } = useServiceCategoryChoices(companyId);
  const { mutateAsync } = useSetServiceCategories(companyId);
  const onTheirWay = useCategoriesOnTheirWay(companyId);
  const oneAtATime = useOneAtATime();
  // It is drawn together with the press or the drop that it comes from, which the query cache would be too late for.
  const [changed, setChanged] = useState<string[] | null>(null);
  const sent = changed ?? onTheirWay;

  const change = (ids: string[]) =>
    oneAtATime(async () => {
      setChanged(ids);
      try {
        await mutateAsync({ formerIds: data?.selectedIds ?? [], ids });
      } catch (error) {
        showCatalogFailure(error, 'quorvane.business.categories.error-generic');
      }
      setChanged(null);
    });

  return {
    choices: data && { ...data, selectedIds: sent ?? data.selectedIds },
    isLoading: isFetching,
    isSaving: sent !== undefined,
    change: (ids: string[]) => void change(ids),
  };
}

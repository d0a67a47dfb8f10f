import { useState } from 'react';

import { showCatalogFailure } from '#/features/business-catalog/show-catalog-failure';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';

import { useServiceCategoryChoices } from './use-service-category-choices';
import { useSetServiceCategories } from './use-set-service-categories';

/** What a company may offer, and what it does. Each change is sent at once, and shows until it is refused. */
export function useServiceCategories(companyId: string) {
  const { data, isFetching } = useServiceCategoryChoices(companyId);
  const { mutateAsync } = useSetServiceCategories(companyId);
  const oneAtATime = useOneAtATime();
  // It is drawn together with the press or the drop that it comes from, which the query cache would be too late for.
  const [sent, setSent] = useState<string[] | null>(null);

  const change = (ids: string[]) =>
    oneAtATime(async () => {
      setSent(ids);
      try {
        await mutateAsync(ids);
      } catch (error) {
        showCatalogFailure(error, 'quorvane.business.categories.error-generic');
      }
      setSent(null);
    });

  return {
    choices: data && { ...data, selectedIds: sent ?? data.selectedIds },
    isLoading: isFetching,
    isSaving: sent !== null,
    change: (ids: string[]) => void change(ids),
  };
}

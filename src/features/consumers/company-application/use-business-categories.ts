import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useLanguage } from '#/core/texts/use-t';

const HOUR_MS = 60 * 60 * 1000;

export function useBusinessCategories() {
  const { getBusinessCategoriesUseCase } = useContainer();
  return useQuery({
    queryKey: ['catalog', 'business-categories', useLanguage()],
    queryFn: () => getBusinessCategoriesUseCase.execute(),
    staleTime: HOUR_MS,
    placeholderData: keepPreviousData,
  });
}

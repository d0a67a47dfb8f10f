import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { businessKey } from '#/queries/business-catalog/business-key';

export const categoryChoicesKey = (companyId: string) => [...businessKey(companyId), 'category-choices'];

/** What the company may offer, and what it does. */
export function useServiceCategoryChoices(companyId: string) {
  const { getServiceCategoryChoicesUseCase } = useContainer();
  return useQuery({
    queryKey: categoryChoicesKey(companyId),
    queryFn: () => getServiceCategoryChoicesUseCase.execute(companyId),
  });
}

import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { COMPANY_KEY } from '#/queries/company-profile/company-key';

import { useActingCompanyId } from './use-acting-company-id';

export function postCategoriesKey(companyId: string): string[] {
  return [...COMPANY_KEY, 'post-categories', companyId];
}

export function usePostCategories() {
  const { getPostCategoriesUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: postCategoriesKey(companyId),
    queryFn: () => getPostCategoriesUseCase.execute(companyId),
    enabled: companyId !== '',
  });
}

/** The address that a new post may show. */
export function usePostAddressOptions() {
  const { getPostAddressOptionsUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: [...COMPANY_KEY, 'post-address-options', companyId],
    queryFn: () => getPostAddressOptionsUseCase.execute(companyId),
    enabled: companyId !== '',
  });
}

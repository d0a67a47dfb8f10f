import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { useActingCompanyId } from './use-acting-company-id';

export function usePostCategories() {
  const { getPostCategoriesUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: ['company', 'post-categories', companyId],
    queryFn: () => getPostCategoriesUseCase.execute(companyId),
    enabled: companyId !== '',
  });
}

/** The address that a new post may show. */
export function usePostAddressOptions() {
  const { getPostAddressOptionsUseCase } = useContainer();
  const companyId = useActingCompanyId();
  return useQuery({
    queryKey: ['company', 'post-address-options', companyId],
    queryFn: () => getPostAddressOptionsUseCase.execute(companyId),
    enabled: companyId !== '',
  });
}

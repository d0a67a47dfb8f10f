import { skipToken, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

export function companyProfileQueryKey(slug: string | undefined) {
  return ['company', 'profile', slug];
}

/** What a company shows of itself to a consumer. */
export function useCompanyProfile(slug: string | undefined) {
  const { getCompanyProfileUseCase } = useContainer();
  return useQuery({
    queryKey: companyProfileQueryKey(slug),
    queryFn: slug ? () => getCompanyProfileUseCase.execute(slug) : skipToken,
  });
}

import { skipToken, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { COMPANY_KEY } from './company-key';

/** Begins the key of each company's profile. */
export const COMPANY_PROFILES_KEY = [...COMPANY_KEY, 'profile'];

export function companyProfileQueryKey(slug: string | undefined) {
  return [...COMPANY_PROFILES_KEY, slug];
}

/** What a company shows of itself to a consumer. */
export function useCompanyProfile(slug: string | undefined) {
  const { getCompanyProfileUseCase } = useContainer();
  return useQuery({
    queryKey: companyProfileQueryKey(slug),
    queryFn: slug ? () => getCompanyProfileUseCase.execute(slug) : skipToken,
  });
}

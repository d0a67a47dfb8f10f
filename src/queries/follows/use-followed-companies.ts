import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { sortFollowedCompanies } from '#/modules/companies';

export const FOLLOWED_COMPANIES_QUERY_KEY = ['catalog', 'followed-companies'];

export function useFollowedCompanies() {
  const { getLocalFollowedCompaniesUseCase, syncFollowedCompaniesUseCase } = useContainer();
  const followed = useLocalFirst(
    FOLLOWED_COMPANIES_QUERY_KEY,
    () => getLocalFollowedCompaniesUseCase.execute(),
    () => syncFollowedCompaniesUseCase.execute(),
  );
  return { ...followed, companies: sortFollowedCompanies(followed.data ?? []) };
}

import { hasFullService, useActingCompanySession, useBusinessModules } from '#/modules/accounts';
import { useMyArtists } from '#/queries/business-catalog/use-my-artists';

/** The ids of what the active artists do. Null where customers book nothing, and while nobody knows. */
export function useOfferedServices(companyId: string): ReadonlySet<string> | null {
  const { artists: readsArtists } = useBusinessModules();
  const counts = hasFullService(useActingCompanySession(), companyId) && readsArtists;
  const { data: artists } = useMyArtists(companyId, counts);
  if (!counts || !artists) return null;
  return new Set(artists.flatMap(({ isActive, serviceIds }) => (isActive ? serviceIds : [])));
}

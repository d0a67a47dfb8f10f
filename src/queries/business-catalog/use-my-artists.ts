import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { EMPLOYEES_COLLECTION } from '#/modules/team';

import { businessKey } from './business-key';

/** Who works for the acting company, also those who no longer do. */
export function useMyArtists(companyId: string, enabled = true) {
  const { getMyArtistsUseCase } = useContainer();
  const artists = useQuery({
    queryKey: [...businessKey(companyId), 'artists'],
    queryFn: () => getMyArtistsUseCase.execute(companyId),
    enabled,
  });
  useSyncTarget(EMPLOYEES_COLLECTION, null, artists.refetch, enabled);
  return artists;
}

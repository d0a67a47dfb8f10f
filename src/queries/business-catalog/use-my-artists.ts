import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { businessKey } from './business-key';

/** Who works for the acting company, also those who no longer do. */
export function useMyArtists(companyId: string) {
  const { getMyArtistsUseCase } = useContainer();
  return useQuery({
    queryKey: [...businessKey(companyId), 'artists'],
    queryFn: () => getMyArtistsUseCase.execute(companyId),
  });
}

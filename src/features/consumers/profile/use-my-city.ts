import { useQuery } from '@tanstack/react-query';

import { resolveCityName } from '#/modules/companies';

/** Where the consumer is, as far as that is known without asking them. */
export function useMyCity() {
  return useQuery({
    queryKey: ['catalog', 'my-city'],
    queryFn: resolveCityName,
    staleTime: 60 * 60_000,
    meta: { persist: false },
  });
}

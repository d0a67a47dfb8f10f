import { useMutation, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

const NEARBY_RADIUS_KEY = ['settings', 'nearby-radius'];

/** How many kilometres around them people look for companies. */
export function useNearbyRadius() {
  const { getNearbyRadiusUseCase } = useContainer();
  return useQuery({
    queryKey: NEARBY_RADIUS_KEY,
    queryFn: () => getNearbyRadiusUseCase.execute(),
    staleTime: Infinity,
    // The setting has a place of its own on the device; a second copy would win over it at the next start.
    meta: { persist: false },
  });
}

/** Shows the choice at once. If it can't be stored, what is stored shows again. */
export function useSetNearbyRadius() {
  const { setNearbyRadiusUseCase } = useContainer();
  return useMutation({
    mutationFn: (km: number) => setNearbyRadiusUseCase.execute(km),
    onMutate: async (km, { client }) => {
      await client.cancelQueries({ queryKey: NEARBY_RADIUS_KEY });
      client.setQueryData(NEARBY_RADIUS_KEY, km);
    },
    onError: (_error, _km, _shown, { client }) => client.invalidateQueries({ queryKey: NEARBY_RADIUS_KEY }),
  });
}

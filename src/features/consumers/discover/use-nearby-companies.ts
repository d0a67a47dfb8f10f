import { skipToken, useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { GeoCell } from '#/modules/feed';
import { useNearbyRadius } from '#/queries/discover/nearby-radius';

/** The companies around the cell. Without one, none are asked for, not even by `refetch`. */
export function useNearbyCompanies(cell: GeoCell | null) {
  const { getNearbyCompaniesUseCase } = useContainer();
  const { data: radiusKm } = useNearbyRadius();
  const queryKey = ['catalog', 'nearby-companies', radiusKm, cell?.lat, cell?.lon];
  const { data, isError } = useQuery({
    queryKey,
    queryFn:
      cell && radiusKm !== undefined ? () => getNearbyCompaniesUseCase.execute(cell, radiusKm) : skipToken,
  });
  const client = useQueryClient();
  return { data, isError, refetch: () => client.refetchQueries({ queryKey, exact: true }) };
}

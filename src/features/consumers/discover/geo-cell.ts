import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { resolveGeoCell } from '#/modules/companies';
import { askForLocation } from '#/platform/location';
import { onLocationSettings } from '#/platform/location-settings';

const GEO_CELL_QUERY_KEY = ['catalog', 'geo-cell'];
const KEPT_MS = 10 * 60_000;

export function useGeoCell() {
  const client = useQueryClient();
  useEffect(
    () => onLocationSettings(() => void client.invalidateQueries({ queryKey: GEO_CELL_QUERY_KEY })),
    [client],
  );
  return useQuery({
    queryKey: GEO_CELL_QUERY_KEY,
    queryFn: resolveGeoCell,
    staleTime: KEPT_MS,
    gcTime: KEPT_MS,
    // Whoever lacked a location may come back from the system's settings with one.
    refetchOnWindowFocus: ({ state }) => state.data?.status === 'granted' || 'always',
    // Each start finds out anew where the consumer is.
    meta: { persist: false },
  });
}

/** Asks the consumer for the permission, and ends once it is known where they are. */
export function useRequestLocation() {
  return useMutation({
    mutationFn: async (_: void, { client }) => {
      await askForLocation().catch(() => {});
      await client.invalidateQueries({ queryKey: GEO_CELL_QUERY_KEY });
    },
  });
}

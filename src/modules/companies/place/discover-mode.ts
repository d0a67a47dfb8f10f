/** What there is to discover: what is near, or all, since nothing is near or nobody knows where that would be. */
export type DiscoverMode = 'nearby' | 'global-nothing-nearby' | 'global-no-location';

interface Known {
  hasCell: boolean;
  /** The cell is still being found out. */
  locationPending: boolean;
  /** The server has answered that there is nothing near. */
  nearbyEmpty: boolean;
}

/** Nearby as long as nothing speaks against it, so that the other feed doesn't flash up. */
export function discoverMode({ hasCell, locationPending, nearbyEmpty }: Known): DiscoverMode {
  if (hasCell) return nearbyEmpty ? 'global-nothing-nearby' : 'nearby';
  return locationPending ? 'nearby' : 'global-no-location';
}

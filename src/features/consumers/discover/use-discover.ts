import { useState } from 'react';

import { cellOf, DEFAULT_NEARBY_RADIUS_KM, discoverMode } from '#/modules/companies';
import { type FeedScope, feedScopeKey } from '#/modules/feed';
import { useNearbyRadius } from '#/queries/discover/nearby-radius';
import { useFeed } from '#/queries/feed/use-feed';

import { useGeoCell } from './geo-cell';

type Discoverable = Extract<FeedScope, { kind: 'discover' }>;

/** What there is to discover: of one category or of all, and only what a search finds if there is one. */
export function useDiscover(query: string | null, categoryId: string | null) {
  const { data: resolution, isPending: isLocating } = useGeoCell();
  const { data: radiusKm } = useNearbyRadius();
  const cell = cellOf(resolution);

  const nearby = (wanted: string | null): Discoverable | null =>
    cell && radiusKm !== undefined ? { kind: 'discover', cell, radiusKm, query: wanted } : null;
  const everywhere = (wanted: string | null): Discoverable => ({
    kind: 'discover',
    cell: null,
    radiusKm: radiusKm ?? DEFAULT_NEARBY_RADIUS_KM,
    query: wanted,
  });

  const probe = useFeed(nearby(null), null);
  const mode = discoverMode({
    hasCell: cell !== null,
    locationPending: isLocating,
    nearbyEmpty:
      !probe.isPending && !probe.isError && Boolean(probe.pages?.every(({ posts }) => posts.length === 0)),
  });
  const scope = mode === 'nearby' ? nearby(query) : everywhere(query);

  const latest = useResults(scope, categoryId);
  const [answered, setAnswered] = useState<Discoverable | null>(null);
  const former = useResults(answered, categoryId);
  if (scope && latest.isFound && (!answered || feedScopeKey(answered) !== feedScopeKey(scope))) {
    setAnswered(scope);
  }
  // What is on screen stays until there is something else to show, so that nothing flashes while people type.
  const isSearching = latest.isPending && former.isFound;

  return {
    resolution,
    isLocating,
    cell,
    radiusKm,
    mode,
    isSearching,
    results: isSearching ? former : latest,
  };
}

function useResults(scope: Discoverable | null, chosenId: string | null) {
  const all = useFeed(scope, null);
  const first = all.pages?.[0];
  const categories = first?.categories ?? [];
  const categoryId = categories.some(({ id }) => id === chosenId) ? chosenId : null;
  const feed = useFeed(scope, categoryId);
  const isPending = all.isPending || feed.isPending;
  return {
    scope,
    query: scope?.query ?? null,
    feed,
    categories,
    /** The one that was chosen, where it is offered. Null: all of them. */
    categoryId,
    /** The companies that the search names. */
    matches: first?.companies ?? [],
    isPending,
    isFound: !isPending && Boolean(all.pages && feed.pages),
  };
}

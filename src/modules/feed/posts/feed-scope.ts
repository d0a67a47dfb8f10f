/** A square of the grid by which the app tells where somebody is, never more precisely. */
export interface GeoCell {
  lat: number;
  lon: number;
}

/** Which posts a feed holds: those of the companies that the consumer follows, or those to discover. */
export type FeedScope =
  | { kind: 'following' }
  | {
      kind: 'discover';
      /** Null: everywhere. */
      cell: GeoCell | null;
      radiusKm: number;
      query: string | null;
    };

/** Names the scope in the query cache. Without a cell the radius makes no difference. */
export function feedScopeKey(scope: FeedScope): string {
  if (scope.kind === 'following') return 'following';
  const { cell, radiusKm, query } = scope;
  const place = cell ? `${cell.lat},${cell.lon}:${radiusKm}` : 'global';
  return `discover:${place}:${query ?? ''}`;
}

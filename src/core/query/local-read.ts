import type { QueryKey } from '@tanstack/react-query';

/** What the local half of a local-first read holds in the query cache. */
export interface LocalRead<Data> {
  data: Data | null;
  /** The names of the collections that it was read from. */
  collections: string[];
}

export function localKeyOf(queryKey: QueryKey): QueryKey {
  return [...queryKey, 'local'];
}

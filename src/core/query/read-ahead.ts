import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { withCollections } from '#/core/database/row-changes';

import { type LocalRead, localKeyOf } from './local-read';

/** Has the device read something before a screen asks for it with `useLocalFirst`: it shows there at once. */
export async function readAhead<Data>(
  client: QueryClient,
  queryKey: QueryKey,
  localRead: () => Promise<Data | null>,
): Promise<Data | null> {
  const localKey = localKeyOf(queryKey);
  const wasRead = client.getQueryData(localKey) !== undefined;
  const { data } = await client.fetchQuery({
    queryKey: localKey,
    queryFn: (): Promise<LocalRead<Data>> => withCollections(localRead),
    staleTime: Infinity,
    meta: { persist: false },
  });
  // Whether there really is nothing, the screen finds out. What it has been refused stays out of sight.
  if (data === null && !wasRead) client.removeQueries({ queryKey: localKey, exact: true, type: 'inactive' });
  return data;
}

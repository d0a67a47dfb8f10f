import { hashKey, type Query, type QueryClient } from '@tanstack/react-query';

import { isChangedByHand } from './change-shown';
import type { LocalRead } from './local-read';

/** Has the local-first reads of these collections take the stored rows, without a new sync. */
export function showStoredRows(client: QueryClient, collections: readonly string[]): void {
  const cache = client.getQueryCache();
  const parts = new Set<Query>();
  for (const local of cache.getAll()) {
    if (local.queryKey.at(-1) !== 'local') continue;
    const read = local.state.data as Partial<LocalRead<unknown>> | undefined;
    if (!read?.collections?.some((name) => collections.includes(name))) continue;
    // Looked up by its hash: a search by its key would hash the keys of all queries.
    const synced = cache.get(hashKey(local.queryKey.slice(0, -1)));
    if (synced) takeStoredRows(client, local, synced).catch(() => {});
    else parts.add(local);
  }
  // Each is one part of what is synced. No longer on display, it waits until it is again.
  void client.invalidateQueries({ predicate: (query) => parts.has(query) });
}

async function takeStoredRows(client: QueryClient, local: Query, synced: Query): Promise<void> {
  if (synced.state.fetchStatus === 'fetching') {
    // Mostly it is this read's own sync that has stored them, and brings them itself.
    const isShown = await synced.promise?.then(
      () => true,
      () => false,
    );
    if (isShown) return;
  }

  const count = synced.state.dataUpdateCount;
  await client.refetchQueries({ predicate: (query) => query === local }, { throwOnError: true });
  // A read that never synced shows them by now. What was shown since is newer, and a change by hand is to stay.
  if (!synced.state.data || synced.state.dataUpdateCount !== count || isChangedByHand(synced)) return;
  const stored = client.getQueryData<LocalRead<unknown>>(local.queryKey);
  // Of a collection with several values, the device may lack the one that is shown: then that stays.
  client.setQueryData(synced.queryKey, stored?.data ?? undefined);
}

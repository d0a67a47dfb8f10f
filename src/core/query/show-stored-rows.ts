import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { isChangedByHand } from './change-shown';
import { type LocalRead, localKeyOf } from './local-read';

/** Has the local-first reads of these collections take the stored rows, without a new sync. */
export function showStoredRows(client: QueryClient, collections: readonly string[]): void {
  for (const { queryKey, state } of client.getQueryCache().getAll()) {
    if (queryKey.at(-1) !== 'local') continue;
    const read = state.data as Partial<LocalRead<unknown>> | undefined;
    if (!read?.collections?.some((name) => collections.includes(name))) continue;
    takeStoredRows(client, queryKey.slice(0, -1)).catch(() => {});
  }
}

async function takeStoredRows(client: QueryClient, queryKey: QueryKey): Promise<void> {
  const synced = client.getQueryCache().find({ queryKey, exact: true });
  // One part of what is synced. No longer on display, it waits until it is again.
  if (!synced) return client.invalidateQueries({ queryKey: localKeyOf(queryKey), exact: true });
  if (synced.state.fetchStatus === 'fetching') {
    // Mostly it is this read's own sync that has stored them, and brings them itself.
    const isShown = await synced.promise?.then(
      () => true,
      () => false,
    );
    if (isShown) return;
  }

  const count = synced.state.dataUpdateCount;
  await client.refetchQueries({ queryKey: localKeyOf(queryKey), exact: true }, { throwOnError: true });
  // A read that never synced shows them by now. What was shown since is newer, and a change by hand is to stay.
  if (!synced.state.data || synced.state.dataUpdateCount !== count || isChangedByHand(synced)) return;
  const stored = client.getQueryData<LocalRead<unknown>>(localKeyOf(queryKey));
  // Of a collection with several values, the device may lack the one that is shown: then that stays.
  client.setQueryData(queryKey, stored?.data ?? undefined);
}

import type { Query, QueryClient, QueryKey } from '@tanstack/react-query';

import { type LocalRead, localKeyOf } from './local-read';

/** How often a query had been given data when it was changed by hand: the next sync gives it new data. */
const changedAt = new WeakMap<Query, number>();

/**
 * Changes the list that a local-first read shows, until its next sync. One that is under way is given up: it would
 * bring back what was shown before.
 */
export function changeShown<Item>(
  client: QueryClient,
  queryKey: QueryKey,
  change: (item: Item) => Item,
): Promise<void> {
  return changeShownList<Item>(client, queryKey, (shown) => shown.map(change));
}

/** The same for one that gets other items. */
export async function changeShownList<Item>(
  client: QueryClient,
  queryKey: QueryKey,
  change: (shown: readonly Item[]) => Item[],
): Promise<void> {
  await client.cancelQueries({ queryKey });
  const shown =
    client.getQueryData<Item[]>(queryKey) ??
    client.getQueryData<LocalRead<Item[]>>(localKeyOf(queryKey))?.data;
  client.setQueryData(queryKey, shown && change(shown));
  const query = client.getQueryCache().find({ queryKey, exact: true });
  if (query) changedAt.set(query, query.state.dataUpdateCount);
}

export function isChangedByHand(query: Query): boolean {
  return changedAt.get(query) === query.state.dataUpdateCount;
}

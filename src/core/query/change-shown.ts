import type { QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * Changes the list that a local-first read shows, until its next sync. One that is under way is given up: it would
 * bring back what was shown before.
 */
export async function changeShown<Item>(
  client: QueryClient,
  queryKey: QueryKey,
  change: (item: Item) => Item,
): Promise<void> {
  await client.cancelQueries({ queryKey });
  const shown = client.getQueryData<Item[]>(queryKey) ?? client.getQueryData<Item[]>([...queryKey, 'local']);
  client.setQueryData(queryKey, shown?.map(change));
}

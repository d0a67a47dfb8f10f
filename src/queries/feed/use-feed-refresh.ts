import { type InfiniteData, type QueryKey, useQueryClient } from '@tanstack/react-query';
import type { RefObject } from 'react';

interface Scrollable {
  scrollToOffset(target: { offset: number; animated: boolean }): unknown;
}

/** Gives what a pull at the top of a feed does: it begins anew with its first page. */
export function useFeedRefresh(queryKey: QueryKey, list: RefObject<Scrollable | null>): () => Promise<void> {
  const client = useQueryClient();
  return async () => {
    const query = { queryKey, exact: true };
    await client.cancelQueries(query);
    client.setQueryData<InfiniteData<unknown>>(
      queryKey,
      (data) => data && { pages: data.pages.slice(0, 1), pageParams: [null] },
      // It is no newer than before, should the server not answer.
      { updatedAt: client.getQueryState(queryKey)?.dataUpdatedAt },
    );
    await client.refetchQueries(query);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
}

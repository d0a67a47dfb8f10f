import {
  hashKey,
  type InfiniteData,
  notifyManager,
  type Query,
  type QueryClient,
  type QueryFunctionContext,
  type QueryKey,
} from '@tanstack/react-query';

import { buildId } from '#/platform/build-id';

import { type QueryStorage, sqliteQueryStorage, STORED_QUERY_MAX_AGE_MS } from './sqlite-query-storage';

export const FEED_PAGE1_PREFIX = 'feed-page1-';
const FEED_PAGE1_MAX_ROWS = 20;

interface StoredPage {
  /** The build that stored it: another one may expect other data. */
  buster: string;
  dataUpdatedAt: number;
  data: InfiniteData<unknown, null>;
}

/** What an infinite query calls in place of its fetch. `never`: its data are typed by its own fetch alone. */
type InfiniteQueryPersister = (
  fetchPages: (context: never) => unknown,
  context: QueryFunctionContext,
  query: Query,
) => Promise<never>;

/** For the feeds: a cold start shows the first page of last time, at its old age. */
export const feedFirstPagePersister: InfiniteQueryPersister = (fetchPages, context, query) =>
  createFirstPagePersister(sqliteQueryStorage(), STORED_QUERY_MAX_AGE_MS)(fetchPages, context, query);

/** Has a feed's stored page there when it is first drawn, which then fetches it anew. */
export async function restoreFirstPage(client: QueryClient, queryKey: QueryKey): Promise<void> {
  const stored = await readPage(sqliteQueryStorage(), FEED_PAGE1_PREFIX + hashKey(queryKey));
  if (!stored || Date.now() - stored.dataUpdatedAt > STORED_QUERY_MAX_AGE_MS) return;
  // The screen is there already when this took too long.
  if (client.getQueryState(queryKey)) return;
  client.setQueryData(queryKey, stored.data, { updatedAt: stored.dataUpdatedAt });
  // However new it is: likes and saves may have come after it.
  await client.invalidateQueries({ queryKey, exact: true, refetchType: 'none' });
}

/** Changes the stored first pages that hold the post. What is given back as it was isn't written again. */
export function changeFeedFirstPages(postId: string, change: (data: never) => unknown): Promise<void> {
  return sqliteQueryStorage().changeItems(FEED_PAGE1_PREFIX, postId, (value) => {
    const stored = parsePage(value);
    if (!stored) return null;
    const data = change(stored.data as never);
    return data === stored.data ? null : JSON.stringify({ ...stored, data });
  });
}

export function createFirstPagePersister(storage: QueryStorage, maxAgeMs: number): InfiniteQueryPersister {
  return async (fetchPages, context, query) => {
    const key = FEED_PAGE1_PREFIX + query.queryHash;
    const stored = query.state.data === undefined ? await readPage(storage, key) : null;
    if (stored && Date.now() - stored.dataUpdatedAt <= maxAgeMs) {
      notifyManager.schedule(() => {
        if (context.client.getQueryCache().get(query.queryHash) !== query) return;
        query.setState({ dataUpdatedAt: stored.dataUpdatedAt });
        // However new it is: likes and saves may have come after it.
        query.fetch().catch(() => {});
      });
      return stored.data as never;
    }
    if (stored) await storage.removeItem(key);

    const result = await fetchPages(context as never);
    const { pages = [], pageParams = [] } = result as Partial<InfiniteData<unknown>>;
    if (pages.length > 0 && pageParams[0] === null) {
      const page: StoredPage = {
        buster: buildId,
        dataUpdatedAt: Date.now(),
        data: { pages: pages.slice(0, 1), pageParams: [null] },
      };
      notifyManager.schedule(() => void storage.setItem(key, JSON.stringify(page)));
    }
    return result as never;
  };
}

/** Deletes the stored first pages that are too old or too many; gives how many. */
export async function gcFeedPages(
  storage: QueryStorage,
  maxAgeMs: number,
  now = Date.now(),
): Promise<number> {
  // Every start runs this, and the other stored results may be many.
  const pages = (await storage.entries(FEED_PAGE1_PREFIX))
    .map(([key, value]) => ({ key, fetchedAt: parsePage(value)?.dataUpdatedAt ?? 0 }))
    .sort((a, b) => b.fetchedAt - a.fetchedAt);
  const dropped = pages.filter(
    ({ fetchedAt }, position) => now - fetchedAt > maxAgeMs || position >= FEED_PAGE1_MAX_ROWS,
  );
  await Promise.all(dropped.map(({ key }) => storage.removeItem(key)));
  return dropped.length;
}

export function gcFeedFirstPages(): Promise<number> {
  return gcFeedPages(sqliteQueryStorage(), STORED_QUERY_MAX_AGE_MS).catch(() => 0);
}

async function readPage(storage: QueryStorage, key: string): Promise<StoredPage | null> {
  const value = await storage.getItem(key).catch(() => null);
  return value === null ? null : parsePage(value);
}

function parsePage(value: string): StoredPage | null {
  try {
    const page = JSON.parse(value) as StoredPage;
    return page.buster === buildId ? page : null;
  } catch {
    return null;
  }
}

import {
  experimental_createQueryPersister,
  type PersistedQuery,
  PERSISTER_KEY_PREFIX,
} from '@tanstack/query-persist-client-core';
import { hashKey, type QueryClient, type QueryFilters, type QueryKey } from '@tanstack/react-query';

import { localDataGeneration } from '#/core/data-generation';
import { buildId } from '#/platform/build-id';

import { sqliteQueryStorage, STORED_QUERY_MAX_AGE_MS } from './sqlite-query-storage';

const MINUTE_MS = 60 * 1000;
const DAY_MS = 24 * 60 * MINUTE_MS;

const KEPT: QueryFilters = { predicate: ({ meta }) => meta?.persist !== false };

/** Each fetch takes its own: see `sqliteQueryStorage`. */
export function queryPersister() {
  return experimental_createQueryPersister({
    storage: sqliteQueryStorage(),
    maxAge: STORED_QUERY_MAX_AGE_MS,
    buster: buildId,
    deserialize: readStored,
    filters: KEPT,
  });
}

/**
 * What would still count as new is taken for a day old, and so read again: the app may have ended between a change and
 * the read that follows it, or the clock was ahead.
 */
function readStored(value: string): PersistedQuery {
  const stored = JSON.parse(value) as PersistedQuery;
  const now = Date.now();
  if (stored.state.dataUpdatedAt > now - MINUTE_MS) stored.state.dataUpdatedAt = now - DAY_MS;
  return stored;
}

/** Has a stored result there when it is first asked for, which then fetches it anew. */
export async function restoreQuery(client: QueryClient, queryKey: QueryKey): Promise<void> {
  const generation = localDataGeneration();
  const stored = await queryPersister().retrieveQuery(hashKey(queryKey));
  if (generation !== localDataGeneration()) return;
  // The screen is there already when this took too long.
  if (stored === undefined || client.getQueryState(queryKey)) return;
  client.setQueryData(queryKey, stored, { updatedAt: 0 });
}

/** Keeps a result that was changed by hand for the next start, as each fetch does by itself. */
export async function persistShown(client: QueryClient, queryKey: QueryKey): Promise<void> {
  const query = client.getQueryCache().find({ queryKey, ...KEPT });
  if (query) await queryPersister().persistQuery(query);
}

/** Changes what is stored of the queries whose key begins so, where it holds the post. */
export function changeStored(
  keyStart: QueryKey,
  postId: string,
  change: (data: never) => unknown,
): Promise<void> {
  const prefix = `${PERSISTER_KEY_PREFIX}-${hashKey(keyStart).slice(0, -1)}`;
  return sqliteQueryStorage().changeItems(prefix, postId, (value) => {
    const stored = JSON.parse(value) as PersistedQuery;
    if (stored.buster !== buildId) return null;
    const data = change(stored.state.data as never);
    return data === stored.state.data
      ? null
      : JSON.stringify({ ...stored, state: { ...stored.state, data } });
  });
}

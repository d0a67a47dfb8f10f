import { experimental_createQueryPersister } from '@tanstack/query-persist-client-core';
import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { buildId } from '#/platform/build-id';

import { sqliteQueryStorage, STORED_QUERY_MAX_AGE_MS } from './sqlite-query-storage';

/** Each fetch takes its own: see `sqliteQueryStorage`. */
export function queryPersister() {
  return experimental_createQueryPersister({
    storage: sqliteQueryStorage(),
    maxAge: STORED_QUERY_MAX_AGE_MS,
    buster: buildId,
    filters: { predicate: ({ meta }) => meta?.persist !== false },
  });
}

/** Keeps a result that was changed by hand for the next start, as each fetch does by itself. */
export function persistShown(client: QueryClient, queryKey: QueryKey): Promise<void> {
  return queryPersister().persistQueryByKey(queryKey, client);
}

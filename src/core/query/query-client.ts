import { experimental_createQueryPersister } from '@tanstack/query-persist-client-core';
import { focusManager, MutationCache, QueryClient } from '@tanstack/react-query';

import { PersonLeftError } from '#/core/data-generation';
import { onRowsChanged } from '#/core/database/row-changes';
import { buildId } from '#/platform/build-id';
import { onReturnToApp } from '#/platform/on-return-to-app';

import { showStoredRows } from './show-stored-rows';
import { sqliteQueryStorage, STORED_QUERY_MAX_AGE_MS } from './sqlite-query-storage';

const persister: ReturnType<typeof experimental_createQueryPersister>['persisterFn'] = (
  queryFn,
  context,
  query,
) =>
  experimental_createQueryPersister({
    storage: sqliteQueryStorage(),
    maxAge: STORED_QUERY_MAX_AGE_MS,
    buster: buildId,
    filters: { predicate: ({ meta }) => meta?.persist !== false },
  }).persisterFn(queryFn, context, query);

/** Results are kept on the device, unless the query's meta says `persist: false`. */
export const queryClient = new QueryClient({
  mutationCache: new MutationCache({
    // A change whose person has left never ends, so that neither its callbacks nor whoever awaits it tell of it.
    onError: (error) =>
      [error, error.cause].some((reason) => reason instanceof PersonLeftError)
        ? new Promise(() => {})
        : undefined,
  }),
  defaultOptions: {
    queries: {
      staleTime: 60_000,
      gcTime: STORED_QUERY_MAX_AGE_MS,
      retry: 2,
      // Without a network a request fails, which screens show; the default would leave it waiting.
      networkMode: 'always',
      persister,
    },
    mutations: { networkMode: 'always' },
  },
});

// Whoever comes back to the app sees what has changed meanwhile. By itself, the cache notices that in browsers only.
focusManager.setEventListener((tellOfReturn) => onReturnToApp(() => tellOfReturn()));

onRowsChanged((collections) => showStoredRows(queryClient, collections));

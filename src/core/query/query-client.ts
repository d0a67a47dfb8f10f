import { focusManager, MutationCache, QueryClient } from '@tanstack/react-query';

import { PersonLeftError } from '#/core/data-generation';
import { onRowsChanged } from '#/core/database/row-changes';
import { onReturnToApp } from '#/platform/on-return-to-app';

import { queryPersister } from './query-persister';
import { retryUnlessMissing } from './retry-unless-missing';
import { showStoredRows } from './show-stored-rows';
import { STORED_QUERY_MAX_AGE_MS } from './sqlite-query-storage';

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
      retry: retryUnlessMissing,
      // Without a network a request fails, which screens show; the default would leave it waiting.
      networkMode: 'always',
      // What failed then is read as soon as a browser is back online.
      refetchOnReconnect: ({ state }) => state.status === 'error' && 'always',
      persister: (queryFn, context, query) => queryPersister().persisterFn(queryFn, context, query),
    },
    mutations: { networkMode: 'always' },
  },
});

// Whoever comes back to the app sees what has changed meanwhile. By itself, the cache notices that in browsers only.
focusManager.setEventListener((tellOfReturn) => onReturnToApp(() => tellOfReturn()));

onRowsChanged((collections) => showStoredRows(queryClient, collections));

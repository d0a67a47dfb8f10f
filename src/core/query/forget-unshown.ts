import { PERSISTER_KEY_PREFIX } from '@tanstack/query-persist-client-core';
import type { QueryClient } from '@tanstack/react-query';

import { FEED_PAGE1_PREFIX } from './feed-first-pages';
import { sqliteQueryStorage } from './sqlite-query-storage';

/** Has the results that no screen shows read anew, also after a start: one of them may be what a screen fails on. */
export function forgetUnshown(client: QueryClient): void {
  const cache = client.getQueryCache();
  const storage = sqliteQueryStorage();
  for (const query of cache.getAll()) {
    if (query.getObserversCount() > 0) continue;
    cache.remove(query);
    void storage.removeItem(`${PERSISTER_KEY_PREFIX}-${query.queryHash}`);
    void storage.removeItem(FEED_PAGE1_PREFIX + query.queryHash);
  }
}

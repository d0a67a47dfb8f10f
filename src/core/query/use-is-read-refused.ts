import { notifyManager, QueryClientContext } from '@tanstack/react-query';
import { use, useSyncExternalStore } from 'react';

import { isRefused } from './retry-unless-missing';

/**
 * For a note in place of what couldn't be read: whether the person lacks the right, and not the network. All reads on
 * display that failed were refused then.
 */
export function useIsReadRefused(): boolean {
  const reads = use(QueryClientContext)?.getQueryCache();
  return useSyncExternalStore(
    (onChange) => reads?.subscribe(notifyManager.batchCalls(onChange)) ?? (() => {}),
    () => {
      const all = reads?.getAll() ?? [];
      const failed = all.filter((read) => read.state.status === 'error' && read.isActive());
      return failed.length > 0 && failed.every(({ state }) => isRefused(state.error));
    },
  );
}

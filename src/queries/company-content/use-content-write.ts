import { type RefreshingWrite, useRefreshingWrite } from '#/core/query/use-refreshing-write';

import { refreshAfterContentChange } from './refresh-after-content-change';

/**
 * Changes what people see of a company, in a way that does no harm when it is done twice. It is done once they would
 * see it on this device too.
 */
export function useContentWrite<Argument, Result>(
  write: Omit<RefreshingWrite<Argument, Result>, 'isDone' | 'isRepeatable' | 'refresh'>,
) {
  return useRefreshingWrite({ ...write, isRepeatable: true, refresh: refreshAfterContentChange });
}

import { settleWrite } from '#/core/query/settle-write';
import { type RefreshedWrite, useSettledWrite } from '#/core/query/use-settled-write';

import { refreshAfterContentChange } from './refresh-after-content-change';

/**
 * Changes what people see of a company, in a way that does no harm when it is done twice. It is done once they would
 * see it on this device too.
 */
export function useContentWrite<Argument, Result>({
  send,
  ...options
}: Omit<RefreshedWrite<Argument, Result | undefined>, 'send' | 'refresh'> & {
  send: (argument: Argument) => Promise<Result>;
}) {
  return useSettledWrite({
    ...options,
    send: (argument: Argument) => settleWrite({ send: () => send(argument), isRepeatable: true }),
    refresh: refreshAfterContentChange,
  });
}

import type { QueryClient } from '@tanstack/react-query';

import { settleWrite } from '#/core/query/settle-write';
import { useSettledWrite } from '#/core/query/use-settled-write';

import { refreshAfterContentChange } from './refresh-after-content-change';

interface ContentWrite<Argument, Result> {
  /** Does no harm when it is done twice. */
  send: (argument: Argument) => Promise<Result>;
  show?: (client: QueryClient, result: Result | undefined) => Promise<void>;
  /** Writes of one scope go out one after another. */
  scope?: { id: string };
  mutationKey?: readonly string[];
}

/** Changes what people see of a company. It is done once they would see it on this device too. */
export function useContentWrite<Argument, Result>(write: ContentWrite<Argument, Result>) {
  const { send, show, ...options } = write;
  return useSettledWrite({
    ...options,
    send: (argument: Argument) => settleWrite({ send: () => send(argument), isRepeatable: true }),
    show: async (client, _, result) => show?.(client, result),
    refresh: refreshAfterContentChange,
  });
}

import type { QueryClient } from '@tanstack/react-query';

import { settleWrite } from './settle-write';
import { useSettledWrite } from './use-settled-write';

interface RefreshingWrite<Argument, Result> {
  send: (argument: Argument) => Promise<Result>;
  /** Asks the server anew whether it has done what was asked, for when its answer was lost; may find the result. */
  isDone: (argument: Argument) => Promise<Result | boolean>;
  /** It carries an idempotency key: the server does it once, however often it is sent. */
  isRepeatable?: boolean;
  /** Shows what was done before the server is read again. The result is missing when it was lost and not found. */
  show?: (client: QueryClient, argument: Argument, result: Result | undefined) => Promise<void>;
  /** Reads again what the write changes. */
  refresh: (client: QueryClient) => Promise<void>;
}

/** A write that says how it ended only when that is known, and refreshes what it changes. */
export function useRefreshingWrite<Argument, Result>(write: RefreshingWrite<Argument, Result>) {
  const { send, isDone, isRepeatable, show, refresh } = write;
  return useSettledWrite({
    send: (argument: Argument) =>
      settleWrite({ send: () => send(argument), isDone: () => isDone(argument), isRepeatable }),
    show,
    refresh,
  });
}

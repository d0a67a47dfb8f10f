import { settleWrite } from './settle-write';
import { type RefreshedWrite, useSettledWrite } from './use-settled-write';

/** The result is missing when it was lost and not found. */
export interface RefreshingWrite<Argument, Result> extends Omit<
  RefreshedWrite<Argument, Result | undefined>,
  'send'
> {
  send: (argument: Argument) => Promise<Result>;
  /**
   * Asks the server anew whether it has done what was asked, for when its answer was lost; may find the result. Left
   * out where a repeat says it all.
   */
  isDone?: (argument: Argument) => Promise<Result | boolean>;
  /** Sent again, it changes nothing more: it sets what is asked for, or carries an idempotency key. */
  isRepeatable?: boolean;
}

/** A write that says how it ended only when that is known, and refreshes what it changes. */
export function useRefreshingWrite<Argument, Result>(write: RefreshingWrite<Argument, Result>) {
  const { send, isDone, isRepeatable, ...rest } = write;
  return useSettledWrite({
    ...rest,
    send: (argument: Argument) =>
      settleWrite({ send: () => send(argument), isDone: isDone && (() => isDone(argument)), isRepeatable }),
  });
}

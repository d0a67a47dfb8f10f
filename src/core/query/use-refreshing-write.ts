import { useState } from 'react';

import { type SettledWrite, settleWrite, UnknownOutcomeError } from './settle-write';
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

/**
 * A write that says how it ended only when that is known, and refreshes what it changes. While nobody knows, the same
 * once more asks first whether it is done: sent again, it might be there twice.
 */
export function useRefreshingWrite<Argument, Result>(write: RefreshingWrite<Argument, Result>) {
  const { send, isDone, isRepeatable, ...rest } = write;
  const [inDoubt, setInDoubt] = useState<{ asked: string | undefined } | null>(null);
  return useSettledWrite({
    ...rest,
    send: async (argument: Argument) => {
      const asked = JSON.stringify(argument);
      const search = isDone && (() => isDone(argument));
      try {
        const mayBeDone = inDoubt !== null && inDoubt.asked === asked && !isRepeatable;
        const found = mayBeDone && (await search?.().catch(stayInDoubt));
        const result = found
          ? foundResult(found)
          : await settleWrite({
              send: () => send(argument),
              isDone: search,
              isRepeatable,
            } as SettledWrite<Result>);
        setInDoubt(null);
        return result;
      } catch (error) {
        if (error instanceof UnknownOutcomeError) setInDoubt({ asked });
        throw error;
      }
    },
  });
}

function foundResult<Result>(found: Result | true): Result | undefined {
  return found === true ? undefined : found;
}

function stayInDoubt(cause: unknown): never {
  throw new UnknownOutcomeError('No se sabe si ya está hecho.', { cause });
}

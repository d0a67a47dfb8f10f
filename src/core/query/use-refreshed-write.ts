import { type QueryClient, type QueryKey, useMutation, type UseMutationOptions } from '@tanstack/react-query';

import { assertPersonStayed, localDataGeneration, PersonLeftError } from '#/core/data-generation';

import { persistShown } from './query-persister';
import { refreshAfterWrite } from './refresh-after-write';
import { UnknownOutcomeError } from './settle-write';

export interface RefreshedWrite<Argument, Result> extends Pick<UseMutationOptions, 'mutationKey' | 'scope'> {
  /** Ends when it is known how the write ended (`settleWrite`). */
  send: (argument: Argument) => Promise<Result>;
  /** The query that shows the result as it is. */
  resultKey?: QueryKey;
  /** Shows what was done before the server is read again. */
  show?: (client: QueryClient, argument: Argument, result: Result) => Promise<void>;
  /** Reads again what the write changes. */
  refresh?: (client: QueryClient) => Promise<void>;
}

/** Refreshes what a write changes, also when it fails: a refusal says that the screen shows what no longer holds. */
export function useRefreshedWrite<Argument, Result>(write: RefreshedWrite<Argument, Result>) {
  const { send, resultKey, show, refresh, ...options } = write;
  return useMutation({
    ...options,
    mutationFn: async (argument: Argument, { client }) => {
      const generation = localDataGeneration();
      try {
        const result = await send(argument);
        if (resultKey) {
          // A read that began before the change would bring back the old state.
          await client.cancelQueries({ queryKey: resultKey });
          client.setQueryData(resultKey, result);
          await persistShown(client, resultKey);
        }
        await show?.(client, argument, result);
        await refresh?.(client);
        assertPersonStayed(generation);
        return result;
      } catch (error) {
        if (!(error instanceof PersonLeftError)) void refresh?.(client);
        if (resultKey && error instanceof UnknownOutcomeError) void refreshAfterWrite(client, [resultKey]);
        throw error;
      }
    },
  });
}

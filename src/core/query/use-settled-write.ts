import { type QueryClient, useMutation, type UseMutationOptions } from '@tanstack/react-query';

import { assertPersonStayed, localDataGeneration, PersonLeftError } from '#/core/data-generation';

interface RefreshedWrite<Argument, Result> extends Pick<UseMutationOptions, 'mutationKey' | 'scope'> {
  /** Ends when it is known how the write ended (`settleWrite`). */
  send: (argument: Argument) => Promise<Result>;
  /** Shows what was done before the server is read again. */
  show?: (client: QueryClient, argument: Argument, result: Result) => Promise<void>;
  /** Reads again what the write changes. */
  refresh: (client: QueryClient) => Promise<void>;
}

/** Refreshes what a write changes, also when it fails: a refusal says that the screen shows what no longer holds. */
export function useSettledWrite<Argument, Result>(write: RefreshedWrite<Argument, Result>) {
  const { send, show, refresh, ...options } = write;
  return useMutation({
    ...options,
    mutationFn: async (argument: Argument, { client }) => {
      const generation = localDataGeneration();
      try {
        const result = await send(argument);
        await show?.(client, argument, result);
        await refresh(client);
        assertPersonStayed(generation);
        return result;
      } catch (error) {
        if (!(error instanceof PersonLeftError)) void refresh(client);
        throw error;
      }
    },
  });
}

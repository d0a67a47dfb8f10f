import { type QueryClient, useMutation } from '@tanstack/react-query';

/**
 * Refreshes what a write changes. So it does when the write fails: a refusal says that the screen shows what no longer
 * holds, and the server may have done what it could no longer answer.
 */
export function useRefreshingWrite<Argument, Result>(
  write: (argument: Argument, client: QueryClient) => Promise<Result>,
  refresh: (client: QueryClient) => Promise<void>,
) {
  return useMutation({
    mutationFn: async (argument: Argument, { client }) => {
      try {
        const result = await write(argument, client);
        await refresh(client);
        return result;
      } catch (error) {
        void refresh(client);
        throw error;
      }
    },
  });
}

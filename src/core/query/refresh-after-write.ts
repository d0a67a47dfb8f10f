import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { atMost } from '#/core/at-most';

const MAX_WAIT_MS = 5_000;

/**
 * Reads again what a write has changed, so that what is shown next is up to date. The server has done it already: a
 * refresh that fails or takes long holds nobody up.
 */
export async function refreshAfterWrite(client: QueryClient, queryKeys: readonly QueryKey[]): Promise<void> {
  const refresh = async (queryKey: QueryKey) => {
    // A query without data yet would go on with the read that it began before the write.
    await client.cancelQueries({ queryKey });
    await client.invalidateQueries({ queryKey });
  };
  await atMost(MAX_WAIT_MS, Promise.all(queryKeys.map(refresh)));
}

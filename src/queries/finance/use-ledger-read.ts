import type { QueryKey } from '@tanstack/react-query';

import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { LEDGER_COLLECTION } from '#/modules/finance';

/** What the device holds of the ledger, read anew with each notice of it. An empty list is an answer, once there is one. */
export function useLedgerRead<Data extends NonNullable<unknown>>(
  queryKey: QueryKey,
  localRead: () => Promise<Data | null>,
  sync: () => Promise<Data>,
  enabled = true,
): LocalFirstResult<Data> {
  const read = useLocalFirst(queryKey, localRead, sync, {
    enabled,
    followsNotices: true,
    isEmpty: () => false,
  });
  useSyncTarget(LEDGER_COLLECTION, null, read.refetch, enabled);
  return read;
}

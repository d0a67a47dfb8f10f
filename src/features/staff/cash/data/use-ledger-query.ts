import { type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';

import { useSyncTarget } from '#/container/use-sync-target';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { LEDGER_COLLECTION } from '#/modules/finance';

/**
 * What the ledger says now, for those who are about to write to it. Each screen asks anew and meets nothing that was
 * asked before; while it is open, notices have it ask again.
 */
export function useLedgerQuery<Data>(queryKey: QueryKey, read: () => Promise<Data>, enabled = true) {
  const client = useQueryClient();
  const query = useQuery({
    queryKey,
    queryFn: read,
    staleTime: 0,
    gcTime: 0,
    enabled,
    meta: { persist: false },
  });
  useSyncTarget(LEDGER_COLLECTION, null, () => refreshAfterWrite(client, [queryKey]), enabled);
  return query;
}

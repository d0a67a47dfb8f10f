import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';

interface WindowReads<Row> {
  readLocal: () => Promise<Row[]>;
  sync: () => Promise<Row[]>;
  /** Null when the device holds other dates than the window's. */
  syncedAt: () => Promise<string | null>;
}

/** Reads what is kept together for a window of dates, and follows the changes that the server tells of. */
export function useWindowRows<Row>(
  queryKey: QueryKey,
  collection: string,
  { readLocal, sync, syncedAt }: WindowReads<Row>,
  enabled = true,
): LocalFirstResult<Row[]> {
  const client = useQueryClient();
  const rows = useLocalFirst(
    queryKey,
    async () => {
      const [stored, heldSince] = await Promise.all([readLocal(), syncedAt()]);
      // Where another today counts, a sync moves the device on to other dates: more is shown here than it holds.
      return heldSince === null ? (client.getQueryData<Row[]>(queryKey) ?? stored) : stored;
    },
    sync,
    { enabled },
  );
  useSyncTarget(collection, syncedAt, rows.refetch, enabled);
  return rows;
}

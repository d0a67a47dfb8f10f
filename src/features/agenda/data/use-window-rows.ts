import { type QueryKey, useQueryClient } from '@tanstack/react-query';

import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { compareInstants } from '#/core/sync/compare-instants';
import type { AgendaWindow } from '#/modules/agenda';

interface WindowReads<Row> {
  readLocal: (window: AgendaWindow) => Promise<Row[]>;
  sync: (window: AgendaWindow) => Promise<Row[]>;
  /** Null when the device holds other dates than the window's. */
  syncedAt: (window: AgendaWindow) => Promise<string | null>;
}

/** Reads what is kept together for windows of dates, and follows the changes that the server tells of. */
export function useWindowRows<Row extends { id: string }>(
  queryKey: QueryKey,
  collection: string,
  windows: readonly AgendaWindow[],
  { readLocal, sync, syncedAt }: WindowReads<Row>,
  enabled = true,
): LocalFirstResult<Row[]> {
  const client = useQueryClient();
  const heldSince = async () => earliest(await Promise.all(windows.map(syncedAt)));
  const rows = useLocalFirst(
    queryKey,
    async () => {
      const stored = join(await Promise.all(windows.map(readLocal)));
      // Only then: it finds in memory what has just been read.
      if ((await heldSince()) !== null) return stored;
      // Where another today counts, a sync moves the device on to other dates: more is shown here than it holds.
      return client.getQueryData<Row[]>(queryKey) ?? (stored.length > 0 ? stored : null);
    },
    async () => join(await Promise.all(windows.map(sync))),
    // Dates without any are known to have none.
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(collection, heldSince, rows.refetch, enabled);
  return rows;
}

/** A row that has moved may still lie in its former window too. */
function join<Row extends { id: string }>([first = [], ...others]: readonly Row[][]): Row[] {
  if (others.length === 0) return first;
  return [...new Map([first, ...others].flat().map((row) => [row.id, row])).values()];
}

function earliest(instants: readonly (string | null)[]): string | null {
  return instants.reduce((a, b) => (a === null || b === null ? null : compareInstants(a, b) < 0 ? a : b));
}

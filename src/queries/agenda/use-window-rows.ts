import { hashKey, type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { useSyncTarget } from '#/container/use-sync-target';
import { withCollections } from '#/core/database/row-changes';
import type { RowPart } from '#/core/database/row-store';
import { type LocalRead, localKeyOf } from '#/core/query/local-read';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { compareInstants } from '#/core/sync/compare-instants';
import { commonDates } from '#/core/sync/date-range';
import type { AgendaWindow } from '#/modules/agenda';

interface WindowReads<Row> {
  /** Null unless the device holds all of it. */
  readLocal: (window: AgendaWindow, part: RowPart) => Promise<Row[] | null>;
  sync: (window: AgendaWindow) => Promise<unknown>;
  /** Null when the device holds other dates than the window's. */
  syncedAt: (window: AgendaWindow) => Promise<string | null>;
}

/**
 * Reads a part of what is kept together for windows of dates, and follows the changes that the server tells of. All
 * parts share one sync of the windows. Those `ahead` are there when people go on to them.
 */
export function useWindowRows<Row extends { id: string }>(
  queryKey: QueryKey,
  collection: string,
  windows: readonly AgendaWindow[],
  part: RowPart,
  { readLocal, sync, syncedAt }: WindowReads<Row>,
  { enabled = true, ahead = [] }: { enabled?: boolean; ahead?: readonly RowPart[] } = {},
): LocalFirstResult<Row[]> {
  const client = useQueryClient();
  const read = async (asked: RowPart) => {
    const partIn = (window: AgendaWindow) => ('from' in asked ? commonDates(asked, window) : asked);
    const stored = await Promise.all(windows.map((window) => readLocal(window, partIn(window))));
    return stored.every((found) => found !== null) ? join(stored) : null;
  };
  const rows = useLocalFirst<Row[]>(
    queryKey,
    async () => {
      const stored = await read(part);
      // Where another today counts, a sync moves the device on to other dates: what is shown stays.
      return stored ?? client.getQueryData<LocalRead<Row[]>>(localKeyOf([...queryKey, part]))?.data ?? null;
    },
    async () => {
      await Promise.all(windows.map(sync));
      return null;
    },
    // Dates without any are known to have none.
    { part, enabled, followsNotices: true, isEmpty: () => false },
  );
  const heldSince = async () => earliest(await Promise.all(windows.map(syncedAt)));
  useSyncTarget(collection, heldSince, rows.refetch, enabled);

  const readAhead = useEffectEvent(() => {
    for (const next of ahead) {
      void client.prefetchQuery({
        queryKey: localKeyOf([...queryKey, next]),
        queryFn: () => withCollections(() => read(next)),
        staleTime: Infinity,
        meta: { persist: false },
      });
    }
  });
  const { data, isSyncSettled, isSyncFailed, refetch } = rows;
  const shown = hashKey([part]);
  useEffect(() => {
    // Whatever is shown goes first.
    if (isSyncSettled) readAhead();
  }, [isSyncSettled, shown]);
  // The device has moved on to other dates, or begun its database anew, since the sync.
  const isGone = data === null && isSyncSettled && !isSyncFailed;
  useEffect(() => {
    if (isGone) void refetch();
  }, [isGone, shown, refetch]);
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

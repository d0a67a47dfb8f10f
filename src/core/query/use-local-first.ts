import {
  hashKey,
  type Query,
  type QueryClient,
  type QueryKey,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { createContext, use, useCallback } from 'react';

import { withCollections } from '#/core/database/row-changes';
import { isRefused } from '#/core/http/http-error';

import { type LocalRead, localKeyOf } from './local-read';
import { shareRows } from './share-rows';

export interface LocalFirstResult<Data> {
  data: Data | null;
  /** There is nothing to show yet. */
  isPending: boolean;
  /** The sync failed and there is nothing to show. */
  isError: boolean;
  /** The last sync failed, whatever is shown. */
  isSyncFailed: boolean;
  /** The server was asked since the screen opened, and has answered or not: no newer data are on their way. */
  isSyncSettled: boolean;
  /** The device was asked, whatever it holds. */
  isStoredRead: boolean;
  /** Syncs again, unless the read is disabled; always the same function until that changes. */
  refetch: () => Promise<unknown>;
}

export interface LocalFirstOptions<Data> {
  enabled?: boolean;
  /** Milliseconds between syncs while the screen is shown. */
  refetchInterval?: number;
  /** Notices say when to sync again (`useSyncTarget`), also when people return to the app. */
  followsNotices?: boolean;
  /** What is empty waits for the sync instead of being shown; by default an empty list. */
  isEmpty?: (data: Data) => boolean;
  /** Null before the first sync. After it, what is empty is known to be so, and shown. */
  syncedAt?: () => Promise<string | null>;
  /**
   * Names what is shown of all that the sync stores. Each part is read by itself and shares the sync, which gives null.
   */
  part?: object;
}

/** Whether only what the device has stored is read: for a screen that people may open next. */
export const ReadsStoredOnly = createContext(false);

/**
 * Shows what the device has stored, then syncs and shows the outcome. When others change the stored rows, they show at
 * once: those of the collections that `localRead` asks for before its first wait.
 */
export function useLocalFirst<Data extends NonNullable<unknown>>(
  queryKey: QueryKey,
  localRead: () => Promise<Data | null>,
  sync: () => Promise<Data | null>,
  {
    enabled = true,
    refetchInterval,
    followsNotices = false,
    isEmpty = isEmptyList,
    syncedAt,
    part,
  }: LocalFirstOptions<Data> = {},
): LocalFirstResult<Data> {
  // The rows are in the database already: no second copy among the stored query results.
  const meta = { persist: false };
  const readStored = async () => {
    const stored = await localRead();
    const mayBeUnread = stored !== null && syncedAt !== undefined && isEmpty(stored);
    return mayBeUnread && (await syncedAt()) === null ? null : stored;
  };
  const client = useQueryClient();
  const syncs = !use(ReadsStoredOnly);
  const localKey = localKeyOf(part ? [...queryKey, part] : queryKey);
  const local = useQuery({
    queryKey: localKey,
    queryFn: () => withCollections(readStored),
    select: ({ data }: LocalRead<Data>) => data,
    staleTime: Infinity,
    // A lost connection to the database is replaced by the next try; the sync waits for this read.
    retry: 1,
    retryDelay: 0,
    enabled,
    structuralSharing: shareRows,
    meta,
  });
  const synced = useQuery({
    queryKey,
    queryFn: async () => {
      try {
        const result = await sync();
        if (part) await takeMissingParts(client, queryKey);
        return result;
      } catch (error) {
        // A refusal stands until the server answers otherwise: without a network, nobody may see more again.
        const former = client.getQueryState(queryKey)?.error ?? null;
        if (isRefused(former)) throw former;
        // Whoever may no longer read it doesn't see what is stored either, nor while it is asked for again.
        if (error instanceof Error && isRefused(error)) {
          client.setQueryData<LocalRead<Data>>(localKey, (read) => read && { ...read, data: null });
          // With data, it keeps its error meanwhile, which hides the other parts.
          if (part) client.setQueryData(queryKey, null);
        }
        throw error;
      }
    },
    staleTime: 0,
    refetchOnMount: 'always',
    refetchInterval,
    refetchOnWindowFocus: !followsNotices,
    enabled: enabled && syncs && (local.isFetched || part !== undefined),
    // What the server confirms stays as it was read from the device: nothing is drawn again.
    structuralSharing: (shown, next) =>
      shareRows(shown ?? client.getQueryData<LocalRead<Data>>(localKey)?.data, next),
    meta,
  });
  const queryHash = hashKey(queryKey);
  const { refetch: syncAgain } = synced;
  const refetch = useCallback(async () => {
    // The query itself would go on all the same.
    if (!enabled) return;
    // Without data yet, it would go on with the sync that it has begun, which may have read the server too early.
    await client.cancelQueries({ predicate: (query) => query.queryHash === queryHash });
    return syncAgain();
  }, [client, queryHash, syncAgain, enabled]);

  const data = !enabled || isRefused(synced.error) ? null : (synced.data ?? local.data ?? null);
  const status = localFirstStatus({
    data,
    isEmpty: syncedAt ? () => false : isEmpty,
    localPending: local.isPending,
    syncPending: synced.isLoading,
    syncFailed: synced.isError && local.isFetched,
  });
  return {
    data,
    isStoredRead: local.isFetched,
    ...status,
    // A query without data forgets that it has failed as soon as it is tried again.
    isSyncFailed: synced.isError || (synced.isPending && synced.isFetchedAfterMount),
    isSyncSettled: synced.isFetchedAfterMount && local.isFetched,
    refetch,
  };
}

/** After a sync: waits for the parts that are being read, and reads again what the device lacked before. */
function takeMissingParts(client: QueryClient, queryKey: QueryKey): Promise<void> {
  const isMissing = ({ queryKey: key, state }: Query) =>
    key.at(-1) === 'local' &&
    (state.fetchStatus === 'fetching' || !(state.data as LocalRead<unknown> | undefined)?.data);
  return client.refetchQueries({ queryKey, type: 'active', predicate: isMissing }, { cancelRefetch: false });
}

export function localFirstStatus<Data>({
  data,
  isEmpty,
  localPending,
  syncPending,
  syncFailed,
}: {
  data: Data | null | undefined;
  isEmpty: (data: Data) => boolean;
  /** The local read has no result yet. */
  localPending: boolean;
  /** The sync has no result yet and is running. */
  syncPending: boolean;
  syncFailed: boolean;
}): { isPending: boolean; isError: boolean } {
  const nothing = data === null || data === undefined;
  if (!nothing && !isEmpty(data)) return { isPending: false, isError: false };
  if (syncFailed) return { isPending: false, isError: true };
  return { isPending: localPending || syncPending || nothing, isError: false };
}

function isEmptyList(data: unknown): boolean {
  return Array.isArray(data) && data.length === 0;
}

import { useEffect, useEffectEvent } from 'react';

import type { SyncTarget } from '#/core/sync/sync-engine';

import { useContainer } from './use-container';

/**
 * Syncs again whenever the server tells of a change in the collection, while the screen is shown and enabled. Where
 * nobody knows when it was last synced (null), every change counts.
 */
export function useSyncTarget(
  collection: string,
  lastSyncedAt: SyncTarget['lastSyncedAt'] | null,
  sync: SyncTarget['sync'],
  enabled = true,
): void {
  const { syncEngine } = useContainer();
  // The latest functions are called, without a new registration each time that the screen is drawn.
  const latestSyncedAt = useEffectEvent(lastSyncedAt ?? (async () => null));
  const latestSync = useEffectEvent(sync);
  useEffect(() => {
    if (!enabled) return;
    return syncEngine.register({
      collection,
      lastSyncedAt: () => latestSyncedAt(),
      sync: () => latestSync(),
    });
  }, [syncEngine, collection, enabled]);
}

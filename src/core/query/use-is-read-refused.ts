import { notifyManager, type Query, type QueryCache, QueryClientContext } from '@tanstack/react-query';
import { use, useMemo, useSyncExternalStore } from 'react';

import { isRefused } from '#/core/http/http-error';

/**
 * For a note in place of what couldn't be read (`isFailure`): whether the person lacks the right, and not the network.
 * The note appears as its read fails, which is the latest failure then. What else fails on display is not its concern.
 */
export function useIsReadRefused(isFailure = true): boolean {
  const reads = use(QueryClientContext)?.getQueryCache();
  const isNowRefused = useMemo(() => followLatestFailure(isFailure ? reads : undefined), [reads, isFailure]);
  return useSyncExternalStore(
    (onChange) => reads?.subscribe(notifyManager.batchCalls(onChange)) ?? (() => {}),
    isNowRefused,
  );
}

/** Stays with one read for as long as that is on display and fails. */
function followLatestFailure(reads: QueryCache | undefined): () => boolean {
  let failed: Query | undefined;
  let wasRefused = false;
  return () => {
    if (!failed?.isActive() || failed.state.status === 'success') failed = latestFailure(reads);
    // While it is tried again, it may have forgotten why it failed.
    if (failed?.state.status !== 'pending') wasRefused = isRefused(failed?.state.error ?? null);
    return wasRefused;
  };
}

function latestFailure(reads: QueryCache | undefined): Query | undefined {
  const failures = reads?.getAll().filter((read) => read.state.status === 'error' && read.isActive()) ?? [];
  return failures.sort((a, b) => b.state.errorUpdatedAt - a.state.errorUpdatedAt)[0];
}

import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import type { PendingAction } from '#/core/pending-actions/pending-actions-queue';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type MutedCompany, mutedWithPending, useModerationStore } from '#/modules/moderation';

import { MUTED_COMPANIES_QUERY_KEY, useMutedCompanies } from './muted-companies';

/** Knows what is hidden from the consumer from the start of the app on. */
export function useModerationBootstrap(enabled: boolean): void {
  const { getReportedPostIdsUseCase, getLocalMutedCompaniesUseCase, pendingActions } = useContainer();
  const { data: mutedCompanies } = useMutedCompanies(enabled);
  const client = useQueryClient();

  useEffect(() => {
    if (!enabled) return;
    // All is asked for at once, before any screen reads the posts that it has stored: none is to flash up.
    const stored = Promise.all([
      getReportedPostIdsUseCase.execute(),
      getLocalMutedCompaniesUseCase.execute(),
      pendingActions.pending(),
    ]);
    return takeOnce(stored, ([reportedIds, muted, pending]) => {
      useModerationStore.getState().setReportedPostIds(reportedIds);
      showMuted(muted, pending);
    });
  }, [enabled, getReportedPostIdsUseCase, getLocalMutedCompaniesUseCase, pendingActions]);

  useEffect(() => {
    if (!enabled || !mutedCompanies) return;
    return takeOnce(pendingActions.pending(), (pending) => showMuted(mutedCompanies, pending));
  }, [enabled, mutedCompanies, pendingActions]);

  useEffect(() => {
    if (!enabled) return;
    return pendingActions.onSent(({ kind }) => {
      if (kind === 'mute') void refreshAfterWrite(client, [MUTED_COMPANIES_QUERY_KEY, ['feed']]);
    });
  }, [enabled, pendingActions, client]);
}

function showMuted(companies: readonly MutedCompany[], pending: readonly PendingAction[]): void {
  const ids = companies.map(({ id }) => id);
  useModerationStore.getState().setMutedCompanyIds(mutedWithPending(ids, pending));
}

/** Hands on what is read, unless the function that it gives is called before. */
function takeOnce<Data>(read: Promise<Data>, take: (data: Data) => void): () => void {
  let isOver = false;
  read.then((data) => !isOver && take(data)).catch(captureError);
  return () => {
    isOver = true;
  };
}

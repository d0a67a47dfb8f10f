import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { Container } from '#/container/create-container';
import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import type { PendingAction } from '#/core/pending-actions/pending-actions-queue';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type MutedCompany, mutedWithPending, useModerationStore } from '#/modules/moderation';
import { FEED_KEY } from '#/queries/feed/feed-key';

import { MUTED_COMPANIES_QUERY_KEY, useMutedCompanies } from './muted-companies';

type Reads = Pick<
  Container,
  'getReportedPostIdsUseCase' | 'getLocalMutedCompaniesUseCase' | 'pendingActions'
>;

/** Belongs before the first screen: nothing that was hidden in an earlier run of the app is to flash up. */
export async function showStoredHidden(container: Reads): Promise<void> {
  const [reportedIds, muted, pending] = await Promise.all([
    container.getReportedPostIdsUseCase.execute(),
    container.getLocalMutedCompaniesUseCase.execute(),
    container.pendingActions.pending(),
  ]);
  useModerationStore.getState().setReportedPostIds(reportedIds);
  showMuted(muted, pending);
}

/** Keeps what is hidden from the consumer as the server has it. */
export function useModerationBootstrap(enabled: boolean): void {
  const { pendingActions } = useContainer();
  const { data: mutedCompanies } = useMutedCompanies(enabled);
  const client = useQueryClient();

  useEffect(() => {
    if (!enabled || !mutedCompanies) return;
    let isOver = false;
    const show = (pending: PendingAction[]) => !isOver && showMuted(mutedCompanies, pending);
    pendingActions.pending().then(show).catch(captureError);
    return () => {
      isOver = true;
    };
  }, [enabled, mutedCompanies, pendingActions]);

  useEffect(() => {
    if (!enabled) return;
    return pendingActions.onSent(({ kind }) => {
      if (kind === 'mute') void refreshAfterWrite(client, [MUTED_COMPANIES_QUERY_KEY, FEED_KEY]);
    });
  }, [enabled, pendingActions, client]);
}

function showMuted(companies: readonly MutedCompany[], pending: readonly PendingAction[]): void {
  const ids = companies.map(({ id }) => id);
  useModerationStore.getState().setMutedCompanyIds(mutedWithPending(ids, pending));
}

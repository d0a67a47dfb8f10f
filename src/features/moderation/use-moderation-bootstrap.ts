import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { mutedWithPending, useModerationStore } from '#/modules/moderation';

import { MUTED_COMPANIES_QUERY_KEY, useMutedCompanies } from './muted-companies';

/** Knows what is hidden from the consumer from the start of the app on. */
export function useModerationBootstrap(enabled: boolean): void {
  const { getReportedPostIdsUseCase, pendingActions } = useContainer();
  const { data: mutedCompanies } = useMutedCompanies(enabled);
  const client = useQueryClient();

  useEffect(() => {
    if (!enabled) return;
    return takeOnce(getReportedPostIdsUseCase.execute(), useModerationStore.getState().setReportedPostIds);
  }, [enabled, getReportedPostIdsUseCase]);

  useEffect(() => {
    if (!enabled || !mutedCompanies) return;
    const mutedIds = mutedCompanies.map(({ id }) => id);
    return takeOnce(pendingActions.pending(), (pending) =>
      useModerationStore.getState().setMutedCompanyIds(mutedWithPending(mutedIds, pending)),
    );
  }, [enabled, mutedCompanies, pendingActions]);

  useEffect(() => {
    if (!enabled) return;
    return pendingActions.onSent(({ kind }) => {
      if (kind === 'mute') void refreshAfterWrite(client, [MUTED_COMPANIES_QUERY_KEY, ['feed']]);
    });
  }, [enabled, pendingActions, client]);
}

/** Hands on what is read, unless the function that it gives is called before. */
function takeOnce<Data>(read: Promise<Data>, take: (data: Data) => void): () => void {
  let isOver = false;
  read.then((data) => !isOver && take(data)).catch(captureError);
  return () => {
    isOver = true;
  };
}

import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useSessionStore } from '#/core/sessions/session-store';
import { NOTIFICATIONS_KEY } from '#/features/notifications/use-notifications';
import type { WaitlistEntry } from '#/modules/waitlist';

import { VISITS_KEY } from './use-visits';

export const WAITLIST_KEY = ['waitlist'];
const REFETCH_INTERVAL_MS = 60_000;

export function useMyWaitlist(): LocalFirstResult<WaitlistEntry[]> {
  const { getLocalWaitlistUseCase, syncWaitlistUseCase } = useContainer();
  const enabled = useSessionStore(({ hasSession, clientName }) => hasSession && clientName !== null);
  return useLocalFirst(
    WAITLIST_KEY,
    () => getLocalWaitlistUseCase.execute(),
    () => syncWaitlistUseCase.execute(),
    { enabled, refetchInterval: REFETCH_INTERVAL_MS, isEmpty: () => false },
  );
}

export function useJoinWaitlist() {
  return useWaitlistWrite(useContainer().joinWaitlistUseCase);
}

/** Takes the entry's id, as the answers to an offer do. */
export function useLeaveWaitlist() {
  return useWaitlistWrite(useContainer().leaveWaitlistUseCase);
}

export function useTakeWaitlistOffer() {
  return useWaitlistWrite(useContainer().takeWaitlistOfferUseCase);
}

export function useDeclineWaitlistOffer() {
  return useWaitlistWrite(useContainer().declineWaitlistOfferUseCase);
}

function useWaitlistWrite<Argument, Result>(useCase: { execute(argument: Argument): Promise<Result> }) {
  return useMutation({
    mutationFn: async (argument: Argument, { client }) => {
      const result = await useCase.execute(argument);
      await refreshAfterWrite(client, [WAITLIST_KEY, NOTIFICATIONS_KEY, VISITS_KEY]);
      return result;
    },
  });
}

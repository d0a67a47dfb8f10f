import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { useSessionStore } from '#/core/sessions/session-store';
import { useLanguage } from '#/core/texts/use-t';
import {
  type InboxNotification,
  NOTIFICATIONS_KEY,
  showAnswered,
  sortNotifications,
} from '#/modules/notifications';
import type { JoinWaitlistRequest, WaitlistEntry } from '#/modules/waitlist';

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
  const { joinWaitlistUseCase } = useContainer();
  return useRefreshedWrite({
    send: (request: JoinWaitlistRequest) => joinWaitlistUseCase.execute(request),
    refresh: refreshWaitlist,
  });
}

/** Takes the entry's id, as do the answers to an offer. */
export function useLeaveWaitlist() {
  const { leaveWaitlistUseCase } = useContainer();
  return useRefreshedWrite({
    send: (entryId: string) => leaveWaitlistUseCase.execute(entryId),
    refresh: refreshWaitlist,
  });
}

export function useTakeWaitlistOffer() {
  const { takeWaitlistOfferUseCase } = useContainer();
  const isTaken = useIsOfferAnswered('confirmed');
  return useRefreshedWrite({
    send: (entryId: string) =>
      settleWrite({
        asked: ['takeWaitlistOffer', entryId],
        send: async () => {
          const outcome = await takeWaitlistOfferUseCase.execute(entryId);
          // Gone, perhaps because one has taken it oneself and the answer was lost.
          return outcome === 'stale' && (await isTaken(entryId)) ? 'confirmed' : outcome;
        },
        isDone: () => isTaken(entryId),
      }),
    show: (client, entryId, outcome = 'confirmed') =>
      showOfferAnswered(client, entryId, outcome === 'confirmed' ? 'confirmed' : 'expired'),
    refresh: refreshWaitlist,
  });
}

export function useDeclineWaitlistOffer() {
  const { declineWaitlistOfferUseCase } = useContainer();
  const isDeclined = useIsOfferAnswered('cancelled');
  return useRefreshedWrite({
    send: (entryId: string) =>
      settleWrite({
        asked: ['declineWaitlistOffer', entryId],
        send: () => declineWaitlistOfferUseCase.execute(entryId),
        isDone: () => isDeclined(entryId),
      }),
    show: (client, entryId) => showOfferAnswered(client, entryId, 'cancelled'),
    refresh: refreshWaitlist,
  });
}

/** Gives the question whether the server has this answer to the latest offer for an entry. */
function useIsOfferAnswered(answer: 'confirmed' | 'cancelled') {
  const { syncNotificationsUseCase } = useContainer();
  const language = useLanguage();
  return async (entryId: string) => {
    const inbox = sortNotifications(await syncNotificationsUseCase.execute(language));
    return inbox.find(({ waitlistEntryId }) => waitlistEntryId === entryId)?.actionState === answer;
  };
}

function showOfferAnswered(client: QueryClient, entryId: string, state: InboxNotification['actionState']) {
  return showAnswered(client, ({ waitlistEntryId }) => waitlistEntryId === entryId, state);
}

function refreshWaitlist(client: QueryClient): Promise<void> {
  return refreshAfterWrite(client, [WAITLIST_KEY, NOTIFICATIONS_KEY, VISITS_KEY]);
}

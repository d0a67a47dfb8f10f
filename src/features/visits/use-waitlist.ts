/*
 * Reads the user's waitlist and gives the hooks that join it, leave it and answer its offers.
 * Reading goes local first and then syncs, again every minute. The writes share one wrapper that
 * refreshes waitlist, notifications and visits; answering an offer also updates its notification
 * at once.
 */
import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { useSessionStore } from '#/core/sessions/session-store';
import { type InboxNotification, NOTIFICATIONS_KEY, showAnswered } from '#/modules/notifications';
import type { JoinWaitlistRequest, WaitlistEntry } from '#/modules/waitlist';

import { VISITS_KEY } from './use-visits';

export const WAITLIST_KEY = ['waitlist'];
const REFETCH_INTERVAL_MS = 60_000;

export function useMyWaitlist(): LocalFirstResult<WaitlistEntry[]> {
  const { getLocalWaitlistUseCase, syncWaitlistUseCase } = useContainer();
  // Without a session or a client name there is no waitlist to ask for, so the query stays off.
  const enabled = useSessionStore(({ hasSession, clientName }) => hasSession && clientName !== null);
  // No result counts as empty here, so a waitlist without entries is an answer like any other.
  return useLocalFirst(
    WAITLIST_KEY,
    () => getLocalWaitlistUseCase.execute(),
    () => syncWaitlistUseCase.execute(),
    { enabled, refetchInterval: REFETCH_INTERVAL_MS, isEmpty: () => false },
  );
}

export function useJoinWaitlist() {
  const { joinWaitlistUseCase } = useContainer();
  return useWaitlistWrite((request: JoinWaitlistRequest) => joinWaitlistUseCase.execute(request));
}

/** Takes the entry's id, as do the answers to an offer. */
export function useLeaveWaitlist() {
  const { leaveWaitlistUseCase } = useContainer();
  return useWaitlistWrite((entryId: string) => leaveWaitlistUseCase.execute(entryId));
}

export function useTakeWaitlistOffer() {
  const { takeWaitlistOfferUseCase } = useContainer();
  return useWaitlistWrite(async (entryId: string, client) => {
    const outcome = await takeWaitlistOfferUseCase.execute(entryId);
    // Any outcome but 'confirmed' closes the notification as expired; the caller still gets the
    // real outcome.
    await showOfferAnswered(client, entryId, outcome === 'confirmed' ? 'confirmed' : 'expired');
    return outcome;
  });
}

export function useDeclineWaitlistOffer() {
  const { declineWaitlistOfferUseCase } = useContainer();
  return useWaitlistWrite(async (entryId: string, client) => {
    // Must succeed before the notification shows the offer as declined.
    await declineWaitlistOfferUseCase.execute(entryId);
    await showOfferAnswered(client, entryId, 'cancelled');
  });
}

/**
 * Finds the notification by the entry it belongs to, as an offer is answered by entry id.
 */
function showOfferAnswered(client: QueryClient, entryId: string, state: InboxNotification['actionState']) {
  return showAnswered(client, ({ waitlistEntryId }) => waitlistEntryId === entryId, state);
}

function useWaitlistWrite<Argument, Result>(
  write: (argument: Argument, client: QueryClient) => Promise<Result>,
) {
  // Visits are among them because an offer that is taken becomes a visit.
  return useRefreshingWrite(write, (client) =>
    refreshAfterWrite(client, [WAITLIST_KEY, NOTIFICATIONS_KEY, VISITS_KEY]),
  );
}

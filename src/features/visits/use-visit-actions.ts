/*
 * Gives the hooks that confirm or cancel a visit. Both go through one write, which asks the server
 * side first, then changes the cached visits and the matching notification, and has the bookings
 * refreshed.
 */
import { useContainer } from '#/container/use-container';
import { changeShown } from '#/core/query/change-shown';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { Visit } from '#/modules/bookings';
import { showAnswered } from '#/modules/notifications';

import { refreshBookings } from './refresh-bookings';
import { VISITS_KEY } from './use-visits';

export function useConfirmVisit() {
  return useVisitAction(useContainer().confirmVisitUseCase, 'confirmed');
}

export function useCancelVisit() {
  return useVisitAction(useContainer().cancelVisitUseCase, 'cancelled');
}

/** The new status shows at once: on a slow network, the old one would ask for the same answer again. */
function useVisitAction(
  useCase: { execute(visitId: string): Promise<void> },
  status: 'confirmed' | 'cancelled',
) {
  return useRefreshingWrite(async (visitId: string, client) => {
    // Comes first: if it rejects, neither the visit nor the notification shows an answer that was
    // not given.
    await useCase.execute(visitId);
    await changeShown<Visit>(client, VISITS_KEY, (visit) =>
      visit.id === visitId ? { ...visit, status } : visit,
    );
    // Notifications know the visit by its booking group id.
    await showAnswered(client, ({ bookingGroupId }) => bookingGroupId === visitId, status);
  }, refreshBookings);
}

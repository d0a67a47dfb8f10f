import { useContainer } from '#/container/use-container';
import { changeShown } from '#/core/query/change-shown';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { VisitActionError } from '#/modules/booking-flow';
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

function useVisitAction(
  useCase: { execute(visitId: string): Promise<void> },
  status: 'confirmed' | 'cancelled',
) {
  const { syncVisitsUseCase } = useContainer();
  const isDone = async (visitId: string) =>
    (await syncVisitsUseCase.execute()).some((visit) => visit.id === visitId && visit.status === status);
  return useRefreshedWrite({
    send: (visitId: string) =>
      settleWrite({
        asked: ['answerVisit', visitId, status],
        send: () =>
          useCase.execute(visitId).catch(async (error) => {
            // An earlier answer of one's own, lost when the app was closed, is refused a second time.
            if (!(error instanceof VisitActionError && (await isDone(visitId)))) throw error;
          }),
        isDone: () => isDone(visitId),
      }),
    // At once: on a slow network, the old status would ask for the same answer again.
    show: async (client, visitId) => {
      await changeShown<Visit>(client, VISITS_KEY, (visit) =>
        visit.id === visitId ? { ...visit, status } : visit,
      );
      await showAnswered(client, ({ bookingGroupId }) => bookingGroupId === visitId, status);
    },
    refresh: refreshBookings,
  });
}

import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

import { refreshBookings } from './refresh-bookings';

export function useConfirmVisit() {
  return useVisitAction(useContainer().confirmVisitUseCase);
}

export function useCancelVisit() {
  return useVisitAction(useContainer().cancelVisitUseCase);
}

function useVisitAction(useCase: { execute(visitId: string): Promise<void> }) {
  return useMutation({
    mutationFn: async (visitId: string, { client }) => {
      try {
        await useCase.execute(visitId);
      } catch (error) {
        // A refusal says that the visit is no longer what the screen shows.
        void refreshBookings(client);
        throw error;
      }
      await refreshBookings(client);
    },
  });
}

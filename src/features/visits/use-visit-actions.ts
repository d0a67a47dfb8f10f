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
      await useCase.execute(visitId);
      await refreshBookings(client);
    },
  });
}

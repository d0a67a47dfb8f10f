import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshBookings } from '#/features/visits/refresh-bookings';
import type { BookingDraft } from '#/modules/booking-flow';

/** `idempotencyKey` is that of the draft (`idempotencyKeyOf`). */
export function useCreateBooking(companyId: string) {
  const { createBookingUseCase } = useContainer();
  return useMutation({
    mutationFn: async (
      { draft, idempotencyKey }: { draft: BookingDraft; idempotencyKey: string },
      { client },
    ) => {
      const result = await createBookingUseCase.execute(companyId, draft, idempotencyKey);
      await refreshBookings(client);
      return result;
    },
  });
}

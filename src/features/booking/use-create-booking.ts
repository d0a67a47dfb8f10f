import { useContainer } from '#/container/use-container';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { refreshBookings } from '#/features/visits/refresh-bookings';
import type { BookingDraft } from '#/modules/booking-flow';

interface Booking {
  draft: BookingDraft;
  /** That of the draft (`idempotencyKeyOf`). */
  idempotencyKey: string;
}

export function useCreateBooking(companyId: string) {
  const { createBookingUseCase } = useContainer();
  return useRefreshingWrite(
    ({ draft, idempotencyKey }: Booking) => createBookingUseCase.execute(companyId, draft, idempotencyKey),
    refreshBookings,
  );
}

import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { BookingDraft } from '#/modules/booking-flow';
import type { Visit } from '#/modules/bookings';
import { refreshBookings } from '#/queries/visits/refresh-bookings';

interface Booking {
  draft: BookingDraft;
  /** That of the draft (`idempotencyKeyOf`). */
  idempotencyKey: string;
}

/** What there was before a draft was first sent. One of those visits may be just like the one that it asks for. */
const earlierVisits = new WeakMap<BookingDraft, Promise<Visit[]>>();

export function useCreateBooking(companyId: string) {
  const { createBookingUseCase, getLocalVisitsUseCase, syncVisitsUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ draft, idempotencyKey }: Booking) => {
      const reading = earlierVisits.get(draft) ?? getLocalVisitsUseCase.execute().catch(() => []);
      earlierVisits.set(draft, reading);
      return settleWrite({
        send: () => createBookingUseCase.execute(companyId, draft, idempotencyKey),
        isRepeatable: true,
        isDone: async () => {
          const visits = await syncVisitsUseCase.execute();
          const earlier = await reading;
          return visits.some(
            (visit) =>
              visit.companyId === companyId &&
              isVisitOf(draft, visit) &&
              !earlier.some(({ id }) => id === visit.id),
          );
        },
      });
    },
    refresh: refreshBookings,
  });
}

function isVisitOf({ items, date }: BookingDraft, visit: Visit): boolean {
  const [startTime] = items.map((item) => item.startTime).sort();
  return (
    visit.date === date &&
    visit.startTime === startTime &&
    visit.procedures.length === items.length &&
    items.every(({ service }) => visit.procedures.some(({ serviceId }) => serviceId === service.id))
  );
}

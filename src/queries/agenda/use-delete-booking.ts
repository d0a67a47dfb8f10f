import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';

import { agendaKey } from './agenda-key';
import { bookingKey } from './use-booking-detail';

/**
 * Ends as soon as the booking is gone, so that its screen can close: it has nothing left to show. A screen that
 * `staysOpen` goes on once it shows the agenda without the booking.
 */
export function useDeleteBooking(companyId: string, staysOpen = false) {
  const { deleteBookingUseCase } = useContainer();
  return useRefreshedWrite({
    send: (id: string) => deleteBookingUseCase.execute(companyId, id),
    // What isn't in the cache any more isn't asked for again.
    show: async (client, id) => client.removeQueries({ queryKey: bookingKey(companyId, id) }),
    refresh: async (client) => {
      const refreshed = refreshAfterWrite(client, [agendaKey(companyId)]);
      if (staysOpen) await refreshed;
    },
  });
}

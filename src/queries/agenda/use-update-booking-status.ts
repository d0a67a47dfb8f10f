import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { BookingDetail, BookingStatus } from '#/modules/agenda';

import { agendaKey } from './agenda-key';
import { bookingKey } from './use-booking-detail';

interface StatusChange {
  id: string;
  current: BookingStatus;
  next: BookingStatus;
}

export function useUpdateBookingStatus(companyId: string) {
  const { updateBookingStatusUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ id, current, next }: StatusChange) =>
      updateBookingStatusUseCase.execute(companyId, id, current, next),
    // At once: should the agenda not be read again, the old status would ask for the same change.
    show: async (client, { id }, status) => {
      const queryKey = bookingKey(companyId, id);
      await client.cancelQueries({ queryKey, exact: true });
      client.setQueryData<BookingDetail>(queryKey, (told) => {
        if (!told) return undefined;
        const [booking, ...others] = told.services;
        return { ...told, services: [{ ...booking, status }, ...others] };
      });
    },
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

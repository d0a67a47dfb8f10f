import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { BookingStatus } from '#/modules/agenda';

import { agendaKey } from './agenda-key';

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
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

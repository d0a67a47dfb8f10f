import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { BookingStatus } from '#/modules/agenda';

import { agendaKey } from './agenda-key';

interface StatusChange {
  id: string;
  current: BookingStatus;
  next: BookingStatus;
}

export function useUpdateBookingStatus(companyId: string) {
  const { updateBookingStatusUseCase, getBookingDetailUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ id, current, next }: StatusChange) =>
      updateBookingStatusUseCase.execute(companyId, id, current, next),
    isDone: async ({ id, next }) => {
      const { services } = await getBookingDetailUseCase.execute(companyId, id);
      return services[0].status === next;
    },
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

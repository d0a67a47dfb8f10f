import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { bookingKey } from '#/queries/agenda/use-booking-detail';

export function useBookingHistory(companyId: string, bookingId: string, enabled: boolean) {
  const { getBookingHistoryUseCase } = useContainer();
  return useQuery({
    queryKey: [...bookingKey(companyId, bookingId), 'history'],
    queryFn: () => getBookingHistoryUseCase.execute(companyId, bookingId),
    staleTime: 0,
    enabled,
    meta: { persist: false },
  });
}

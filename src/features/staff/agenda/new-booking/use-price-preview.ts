import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { agendaKey } from '#/queries/agenda/agenda-key';

interface PricedBooking {
  serviceId: string | null;
  employeeId: string | null;
  date: string;
  startTime: string | null;
}

/** What a booking will cost, asked anew for each choice, once all are made. */
export function usePricePreview(companyId: string, booking: PricedBooking, enabled: boolean) {
  const { getPricePreviewUseCase } = useContainer();
  const { serviceId, employeeId, date, startTime } = booking;
  const isComplete = serviceId !== null && employeeId !== null && startTime !== null;
  return useQuery({
    queryKey: [...agendaKey(companyId), 'price', serviceId, employeeId, date, startTime],
    queryFn: () =>
      getPricePreviewUseCase.execute(companyId, {
        serviceId: serviceId!,
        employeeId,
        date,
        startTime: startTime!,
      }),
    enabled: enabled && isComplete,
    staleTime: 0,
    meta: { persist: false },
  });
}

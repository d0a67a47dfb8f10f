import { keepPreviousData, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { BookingDraft } from '#/modules/booking-flow';
import { BOOKING_KEY } from '#/queries/booking/booking-key';

/** The days of a month that have room for the whole draft. `month` counts from 0. */
export function useMonthAvailability(companyId: string, draft: BookingDraft, year: number, month: number) {
  const { getMonthAvailabilityUseCase } = useContainer();
  const items = draft.items.map(({ service, employee }) => `${service.id}:${employee?.id ?? '*'}`).join();
  return useQuery({
    queryKey: [...BOOKING_KEY, 'month', companyId, items, year, month],
    queryFn: () => getMonthAvailabilityUseCase.execute(companyId, draft, year, month),
    staleTime: 0,
    gcTime: 60_000,
    placeholderData: keepPreviousData,
  });
}

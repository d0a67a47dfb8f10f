import { keepPreviousData, useIsFetching, useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { type BookingDraft, currentDraft, siblingsFor } from '#/modules/booking-flow';
import { BOOKING_KEY } from '#/queries/booking/booking-key';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';

const SLOTS = [...BOOKING_KEY, 'slots'];

/** The start times of one service on the draft's day, around the times that its other services have. */
export function useDaySlots(companyId: string, draft: BookingDraft, serviceId: string) {
  const { getDaySlotsUseCase } = useContainer();
  const { data: catalog } = useServiceCatalog(companyId);
  const current = currentDraft(draft, catalog);
  const { date, items } = current;
  const employeeId = items.find(({ service }) => service.id === serviceId)?.employee?.id ?? '*';
  const siblings = siblingsFor(current, serviceId)
    .map((sibling) =>
      [sibling.serviceId, sibling.employeeId ?? '*', sibling.startTime, sibling.endTime].join('@'),
    )
    .join();
  return useQuery({
    queryKey: [...SLOTS, companyId, date, serviceId, employeeId, items.length, siblings],
    queryFn: () => getDaySlotsUseCase.execute(companyId, current, serviceId),
    enabled: date !== null,
    staleTime: 0,
    gcTime: 60_000,
    placeholderData: keepPreviousData,
    // A stored answer would count as a fresh one for a moment, and chosen times are judged by it.
    meta: { persist: false },
  });
}

/** Whether any start times are being read, so that a chosen one may still change. */
export function useSlotsSettling(): boolean {
  return useIsFetching({ queryKey: SLOTS }) > 0;
}

import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { isMissing } from '#/core/http/http-error';
import {
  AGENDA_COLLECTIONS,
  type AgendaAccess,
  type BookingDetail,
  localBookingDetail,
} from '#/modules/agenda';

import { agendaKey } from './agenda-key';
import { useVisitBookings } from './use-agenda-bookings';

export function bookingKey(companyId: string, bookingId: string): string[] {
  return [...agendaKey(companyId), 'booking', bookingId];
}

interface ShownBooking {
  data: BookingDetail | null;
  isPending: boolean;
  /** Others have deleted it. */
  isGone: boolean;
  refetch: () => void;
}

/** A booking as the server tells it. */
export function useToldBooking(companyId: string, bookingId: string, enabled = true) {
  const { getBookingDetailUseCase } = useContainer();
  const client = useQueryClient();
  const queryKey = bookingKey(companyId, bookingId);
  useSyncTarget(AGENDA_COLLECTIONS.bookings, null, () => refreshAfterWrite(client, [queryKey]), enabled);
  return useQuery({
    queryKey,
    queryFn: () => getBookingDetailUseCase.execute(companyId, bookingId),
    enabled,
    staleTime: 0,
    // The notices' business, as above.
    refetchOnWindowFocus: false,
    meta: { persist: false },
  });
}

/** A booking with its visit: as the device has it stored, until the server tells more. */
export function useBookingDetail({ owner }: AgendaAccess, bookingId: string): ShownBooking {
  const { data, error, isPending, refetch } = useToldBooking(owner.companyId, bookingId);
  const stored = useVisitBookings(owner, bookingId).data;

  const isGone = isMissing(error);
  const shown = data ?? (stored && localBookingDetail(bookingId, stored));
  return {
    data: isGone ? null : (shown ?? null),
    isPending: !shown && isPending,
    isGone,
    refetch: () => void refetch(),
  };
}

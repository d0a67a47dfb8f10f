import { useActingCompanySession } from '#/modules/accounts';
import {
  type AgendaAccess,
  type BookingStatus,
  type BookingStart,
  canMoveBooking,
  editStart,
} from '#/modules/agenda';
import { useVisitBookings } from '#/queries/agenda/use-agenda-bookings';

interface EditBookingStart {
  /** Locked is what the person may not change. */
  status: 'loading' | 'ready' | 'locked' | 'missing';
  start: BookingStart | null;
  /** Null for a booking that isn't there. */
  bookingStatus: BookingStatus | null;
  /** What is known of the booking may be old. */
  isOffline: boolean;
}

/** What a booking is edited from. Its date tells where to look for it. */
export function useEditBookingStart(
  { owner }: AgendaAccess,
  bookingId: string,
  date: string | null,
): EditBookingStart {
  const session = useActingCompanySession();
  const { data, isSyncSettled, isSyncFailed: isOffline } = useVisitBookings(owner, bookingId, date);
  const booking = data?.find(({ id }) => id === bookingId);
  if (!booking)
    return { status: isSyncSettled ? 'missing' : 'loading', start: null, bookingStatus: null, isOffline };
  const status = canMoveBooking(session, owner.companyId, booking) ? 'ready' : 'locked';
  return { status, start: editStart(booking), bookingStatus: booking.status, isOffline };
}

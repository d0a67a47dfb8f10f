import { useAgendaBookings } from '#/features/agenda/data/use-agenda-bookings';
import { useDeviceDate } from '#/features/agenda/data/use-device-date';
import { useActingCompanySession } from '#/modules/accounts';
import {
  type AgendaAccess,
  agendaWindow,
  type BookingStatus,
  type BookingStart,
  canMoveBooking,
  editStart,
  windowForMonth,
} from '#/modules/agenda';
import { monthOf } from '#/ui/format/calendar';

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
  const today = useDeviceDate();
  const window = date ? windowForMonth(monthOf(date), today) : agendaWindow(today);
  const { data, isSyncSettled, isSyncFailed: isOffline } = useAgendaBookings(owner, window);
  const booking = data?.find(({ id }) => id === bookingId);
  if (!booking)
    return { status: isSyncSettled ? 'missing' : 'loading', start: null, bookingStatus: null, isOffline };
  const status = canMoveBooking(session, owner.companyId, booking) ? 'ready' : 'locked';
  return { status, start: editStart(booking), bookingStatus: booking.status, isOffline };
}

import { compareTexts } from '#/core/compare-texts';
import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import { byStartTime } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking } from '#/modules/agenda/records/types';

/** The bookings from today on that a change of the schedule would hit, in their order. */
export function upcomingBookings(
  bookings: readonly AgendaBooking[],
  today: string,
  isHit: (booking: AgendaBooking) => boolean,
): AgendaBooking[] {
  return bookings
    .filter((booking) => booking.date >= today && occupiesSlot(booking) && isHit(booking))
    .sort((a, b) => compareTexts(a.date, b.date) || byStartTime(a, b));
}

import { compareTexts } from '#/core/compare-texts';
import { visibleBookings } from '#/modules/agenda/access/visibility';
import { isPending } from '#/modules/agenda/booking-rules/booking-status';
import type { EmployeeSet } from '#/modules/agenda/employee-set';
import { bookingsOn } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking } from '#/modules/agenda/records/types';
import { shiftDate } from '#/ui/format/calendar';
import { toMinutes } from '#/ui/format/times';

/** How far back bookings are looked for that nobody marked, today included. */
export const UNMARKED_DAYS = 7;

/** The bookings that are over, and of which nobody has said whether the client came; the latest first. */
export function unmarkedBookings({
  bookings,
  today,
  nowMinutes,
  visible,
}: {
  bookings: readonly AgendaBooking[];
  today: string;
  nowMinutes: number;
  visible: EmployeeSet;
}): AgendaBooking[] {
  return Array.from({ length: UNMARKED_DAYS }, (_, back) => shiftDate(today, -back)).flatMap((date) =>
    visibleBookings(bookingsOn(bookings, date), visible)
      .filter(
        ({ status, endTime }) => isPending(status) && (date < today || toMinutes(endTime) <= nowMinutes),
      )
      .sort((a, b) => compareTexts(b.startTime, a.startTime) || compareTexts(a.employeeId, b.employeeId)),
  );
}

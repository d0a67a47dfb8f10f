/*
 * Groups weekly closures by weekday and finds the upcoming bookings that a closure would hit,
 * leaving the date limit, the status check and the sorting to `upcomingBookings`.
 */
import { businessFirst } from '#/modules/agenda/calendar/absences-on';
import { minutesOf, overlap } from '#/modules/agenda/minute-range';
import type { AgendaBooking, WeeklyClosure, WeeklyClosureInput } from '#/modules/agenda/records/types';
import { WEEK_ORDER, weekdayOf } from '#/ui/format/calendar';

import { upcomingBookings } from './upcoming-bookings';

/** All seven weekdays, with the closures that they have. */
export function closuresByWeekday(closures: readonly WeeklyClosure[]) {
  return WEEK_ORDER.map((dayOfWeek) => ({
    dayOfWeek,
    closures: closures.filter((closure) => closure.dayOfWeek === dayOfWeek).sort(businessFirst),
  }));
}

export function bookingsInsideWeeklyClosure(
  closure: WeeklyClosureInput,
  bookings: readonly AgendaBooking[],
  today: string,
): AgendaBooking[] {
  // Without times the closure lasts the whole day, so every booking of that weekday overlaps it.
  const hours = minutesOf(closure);
  return upcomingBookings(
    bookings,
    today,
    (booking) =>
      (closure.employeeId === null || closure.employeeId === booking.employeeId) &&
      weekdayOf(booking.date) === closure.dayOfWeek &&
      overlap(minutesOf(booking), hours),
  );
}

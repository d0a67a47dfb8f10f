import type { DateRange } from '#/core/sync/date-range';
import { monthOf as calendarMonthOf, monthRange, shiftDate, weekdayOf } from '#/ui/format/calendar';

/** The week of a date, from Monday to Sunday. */
export function weekOf(date: string): DateRange {
  const from = shiftDate(date, -((weekdayOf(date) + 6) % 7));
  return { from, to: shiftDate(from, 6) };
}

/** From the first to the last day of the month of a date, or of a month (YYYY-MM). */
export function monthOf(date: string): DateRange {
  return monthRange(calendarMonthOf(date));
}

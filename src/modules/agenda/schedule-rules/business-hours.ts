import { compareTexts } from '#/core/compare-texts';
import { workOverridesOn } from '#/modules/agenda/day/work-overrides';
import {
  contains,
  gapsBetween,
  mergeRanges,
  type MinuteRange,
  minutesOf,
} from '#/modules/agenda/minute-range';
import type {
  AgendaBooking,
  BusinessHours,
  CalendarLists,
  HoursRange,
  HoursRangeInput,
  WorkOverride,
} from '#/modules/agenda/records/types';
import { WEEK_ORDER, weekdayOf } from '#/ui/format/calendar';
import { MINUTES_PER_DAY } from '#/ui/format/times';

import { upcomingBookings } from './upcoming-bookings';

export const SLOT_INTERVALS: readonly number[] = [15, 30, 60];
export const MAX_BOOKING_WINDOW_MONTHS = 24;

/** Hours have to end before midnight. */
export function validHours(hours: { startTime: string; endTime: string }): boolean {
  const { start, end } = minutesOf(hours);
  return start < end && end < MINUTES_PER_DAY;
}

export function validBusinessHours(hours: BusinessHours): boolean {
  return (
    validHours(hours) &&
    SLOT_INTERVALS.includes(hours.slotIntervalMinutes) &&
    hours.bookingWindowMonths >= 1 &&
    hours.bookingWindowMonths <= MAX_BOOKING_WINDOW_MONTHS &&
    hours.maxBookingsForNewClients >= 1 &&
    hours.maxBookingsPerRequest >= hours.maxBookingsForNewClients
  );
}

export function validHoursRange(range: HoursRangeInput): boolean {
  return (
    validHours(range) &&
    range.daysOfWeek.length > 0 &&
    (range.appliesToCalendarView || range.appliesToBooking)
  );
}

/** By their start, then by their first weekday. */
export function sortedHoursRanges(ranges: readonly HoursRange[]): HoursRange[] {
  const firstDay = ({ daysOfWeek }: HoursRange) => WEEK_ORDER.findIndex((day) => daysOfWeek.includes(day));
  return [...ranges].sort((a, b) => compareTexts(a.startTime, b.startTime) || firstDay(a) - firstDay(b));
}

/**
 * When an artist takes no bookings on a day since the business is closed: its hours for booking count, or else its
 * business hours. Artists with hours of their own that day keep to those, which `buildDayTimeline` lays out.
 */
export function closedRanges(
  date: string,
  employeeId: string,
  {
    hoursRanges,
    businessHours,
    workOverrides,
  }: Pick<CalendarLists, 'hoursRanges' | 'businessHours' | 'workOverrides'>,
): MinuteRange[] {
  const weekday = weekdayOf(date);
  const forBooking = hoursRanges.filter(
    ({ appliesToBooking, daysOfWeek }) => appliesToBooking && daysOfWeek.includes(weekday),
  );
  const hours = forBooking.length > 0 ? forBooking : businessHours ? [businessHours] : [];
  const areKnown = hours.length > 0;
  if (!areKnown || workOverridesOn(date, employeeId, workOverrides).length > 0) return [];
  return gapsBetween(mergeRanges(hours.map((range) => minutesOf(range))));
}

/** What new hours would leave outside, where no hours for booking and none of the artist's own count instead. */
export function bookingsOutsideBusinessHours(
  hours: BusinessHours,
  current: BusinessHours,
  bookings: readonly AgendaBooking[],
  ranges: readonly HoursRange[],
  overrides: readonly WorkOverride[],
  today: string,
): AgendaBooking[] {
  const open = minutesOf(hours);
  if (contains(open, minutesOf(current))) return [];
  const ownDays = new Set(
    ranges.flatMap(({ appliesToBooking, daysOfWeek }) => (appliesToBooking ? daysOfWeek : [])),
  );
  return upcomingBookings(
    bookings,
    today,
    (booking) =>
      !contains(open, minutesOf(booking)) &&
      !ownDays.has(weekdayOf(booking.date)) &&
      workOverridesOn(booking.date, booking.employeeId, overrides).length === 0,
  );
}

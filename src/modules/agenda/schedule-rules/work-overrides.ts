import { compareTexts } from '#/core/compare-texts';
import { mergedOverrideRanges, workOverridesOn } from '#/modules/agenda/day/work-overrides';
import { contains, minutesOf } from '#/modules/agenda/minute-range';
import type { AgendaBooking, WorkOverride, WorkOverrideInput } from '#/modules/agenda/records/types';
import { WEEK_ORDER } from '#/ui/format/calendar';

import { validHours } from './business-hours';
import { upcomingBookings } from './upcoming-bookings';

/** It holds for a date or for a weekday. */
export function validWorkOverride(override: WorkOverrideInput): boolean {
  return validHours(override) && (override.date === null) !== (override.dayOfWeek === null);
}

/** What a new or changed override would leave outside the artist's hours, also on the days that it held for. */
export function bookingsOutsideWorkOverride(
  override: WorkOverrideInput,
  edited: WorkOverride | null,
  overrides: readonly WorkOverride[],
  bookings: readonly AgendaBooking[],
  today: string,
): AgendaBooking[] {
  const others = overrides.filter(({ id }) => id !== edited?.id);
  const changed = edited ? [override, edited] : [override];
  return bookingsLeftOutside(changed, [...others, override], bookings, today);
}

/** What lies outside the artist's hours without the override: all bookings of a day that has no others. */
export function bookingsOnWorkOverrideDays(
  deleted: WorkOverride,
  overrides: readonly WorkOverride[],
  bookings: readonly AgendaBooking[],
  today: string,
): AgendaBooking[] {
  const others = overrides.filter(({ id }) => id !== deleted.id);
  return bookingsLeftOutside([deleted], others, bookings, today);
}

function bookingsLeftOutside(
  changed: readonly WorkOverrideInput[],
  remaining: readonly WorkOverrideInput[],
  bookings: readonly AgendaBooking[],
  today: string,
): AgendaBooking[] {
  return upcomingBookings(bookings, today, (booking) => {
    const { date, employeeId } = booking;
    if (workOverridesOn(date, employeeId, changed).length === 0) return false;
    const hours = mergedOverrideRanges(workOverridesOn(date, employeeId, remaining));
    return !hours.some((range) => contains(range, minutesOf(booking)));
  });
}

/** Without past dates: by employee, the weekdays before the dates. */
export function workOverridesToShow(
  overrides: readonly WorkOverride[],
  employeeIds: readonly string[],
  today: string,
): WorkOverride[] {
  const position = ({ employeeId }: WorkOverride) =>
    employeeIds.includes(employeeId) ? employeeIds.indexOf(employeeId) : employeeIds.length;
  const day = ({ date, dayOfWeek }: WorkOverride) => date ?? `0${WEEK_ORDER.indexOf(dayOfWeek ?? 0)}`;
  return overrides
    .filter(({ date }) => date === null || date >= today)
    .sort(
      (a, b) =>
        position(a) - position(b) || compareTexts(day(a), day(b)) || compareTexts(a.startTime, b.startTime),
    );
}

import { compareTexts } from '#/core/compare-texts';
import { businessFirst } from '#/modules/agenda/calendar/absences-on';
import { occupiesSlot } from '#/modules/agenda/booking-rules/booking-status';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import { minutesOf, overlap } from '#/modules/agenda/minute-range';
import type { AbsenceInput, AgendaBooking, DayOff } from '#/modules/agenda/records/types';
import { daysBetween } from '#/ui/format/calendar';

const MAX_ABSENCE_DAYS = 366;

export function validAbsenceDays({ date, untilDate }: Pick<AbsenceInput, 'date' | 'untilDate'>): boolean {
  const days = untilDate === null ? 1 : daysBetween(date, untilDate);
  return days >= 1 && days <= MAX_ABSENCE_DAYS;
}

/** Either the whole day or from one time to a later one. Closures keep to it too. */
export function validAbsenceHours(hours: Pick<AbsenceInput, 'startTime' | 'endTime'>): boolean {
  if (hours.startTime === null || hours.endTime === null) return hours.startTime === hours.endTime;
  const { start, end } = minutesOf(hours);
  return start < end;
}

/** Whether the server has the absence, on each of its days. One that exists has an id, and keeps it. */
export function isAbsenceIn(dayOffs: readonly DayOff[], id: string | null, absence: AbsenceInput): boolean {
  const { date, untilDate, ...fields } = absence;
  const lastDate = untilDate ?? date;
  const found = dayOffs.filter(
    (dayOff) =>
      (id === null || id === dayOff.id) &&
      dayOff.date >= date &&
      dayOff.date <= lastDate &&
      Object.entries(fields).every(([name, value]) => dayOff[name as keyof typeof fields] === value),
  );
  return new Set(found.map((dayOff) => dayOff.date)).size === daysBetween(date, lastDate);
}

export function bookingsInsideAbsence(
  absence: Omit<AbsenceInput, 'type' | 'description'>,
  bookings: readonly AgendaBooking[],
): AgendaBooking[] {
  const { date, untilDate, employeeId } = absence;
  const hours = minutesOf(absence);
  return bookings.filter(
    (booking) =>
      booking.date >= date &&
      booking.date <= (untilDate ?? date) &&
      (employeeId === null || employeeId === booking.employeeId) &&
      occupiesSlot(booking) &&
      overlap(minutesOf(booking), hours),
  );
}

/** A month's (YYYY-MM) absences of everybody, of the business or of one employee. */
export function dayOffsOfMonth(
  dayOffs: readonly DayOff[],
  month: string,
  who: string,
  visible: EmployeeSet,
): DayOff[] {
  return dayOffs
    .filter(
      ({ date, employeeId }) =>
        date.startsWith(`${month}-`) &&
        (employeeId === null || hasEmployee(visible, employeeId)) &&
        (who === 'all' || who === (employeeId ?? 'business')),
    )
    .sort((a, b) => compareTexts(a.date, b.date) || businessFirst(a, b));
}

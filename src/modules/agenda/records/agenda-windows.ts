import { compareTexts } from '#/core/compare-texts';
import type { DateRange } from '#/core/sync/date-range';
import { monthIndex, monthOf, monthRange, shiftMonth, type YearMonth } from '#/ui/format/calendar';

import type { AgendaBooking } from './types';

export const WINDOW_MONTHS_BACK = 3;
export const WINDOW_MONTHS_AHEAD = 6;
export const MAIN_WINDOW = 'main';

/** The dates whose bookings and absences are kept together. */
export interface AgendaWindow extends DateRange {
  /** `MAIN_WINDOW`, or «month-2027-03» for a month outside it. */
  key: string;
}

/** Whose bookings are meant: those of a company that one of its staff may see. */
export interface AgendaOwner {
  companyId: string;
  scope: 'company' | 'squad' | 'own';
  /** Names the members of a squad. */
  members?: string;
}

/** The months around today, in which nearly all that people look at lies. */
export function agendaWindow(today: string): AgendaWindow {
  const month = monthOf(today);
  const { from } = monthRange(shiftMonth(month, -WINDOW_MONTHS_BACK));
  const { to } = monthRange(shiftMonth(month, WINDOW_MONTHS_AHEAD));
  return { from, to, key: MAIN_WINDOW };
}

export function windowForMonth(month: YearMonth, today: string): AgendaWindow {
  const distance = monthIndex(month) - monthIndex(monthOf(today));
  if (distance >= -WINDOW_MONTHS_BACK && distance <= WINDOW_MONTHS_AHEAD) return agendaWindow(today);
  const range = monthRange(month);
  return { ...range, key: `month-${range.from.slice(0, 7)}` };
}

/** The windows in which the dates from one to another lie. */
export function windowsBetween(from: string, to: string, today: string): AgendaWindow[] {
  const [first, last] = [monthOf(from), monthOf(to)];
  const windows = new Map<string, AgendaWindow>();
  for (let month = first; monthIndex(month) <= monthIndex(last); month = shiftMonth(month, 1)) {
    const window = windowForMonth(month, today);
    windows.set(window.key, window);
  }
  return [...windows.values()];
}

/** The owner's part in the names of the stored collections. */
export function ownerKey({ scope, members }: Omit<AgendaOwner, 'companyId'>): string {
  return members ? `${scope}-${members}` : scope;
}

export function byStartTime(a: AgendaBooking, b: AgendaBooking): number {
  return compareTexts(a.startTime, b.startTime) || compareTexts(a.employeeId, b.employeeId);
}

const grouped = new WeakMap<readonly AgendaBooking[], ReadonlyMap<string, readonly AgendaBooking[]>>();
const NONE: readonly AgendaBooking[] = [];

/** The bookings of each date in the order of the day. Every screen asks, so a list is sorted out once. */
export function bookingsByDate(
  bookings: readonly AgendaBooking[],
): ReadonlyMap<string, readonly AgendaBooking[]> {
  const known = grouped.get(bookings);
  if (known) return known;
  const byDate = new Map<string, AgendaBooking[]>();
  for (const booking of bookings) {
    const day = byDate.get(booking.date);
    if (day) day.push(booking);
    else byDate.set(booking.date, [booking]);
  }
  for (const day of byDate.values()) day.sort(byStartTime);
  grouped.set(bookings, byDate);
  return byDate;
}

export function bookingsOn(bookings: readonly AgendaBooking[], date: string): readonly AgendaBooking[] {
  return bookingsByDate(bookings).get(date) ?? NONE;
}

export function bookingsInMonth(bookings: readonly AgendaBooking[], month: YearMonth): AgendaBooking[] {
  const prefix = monthRange(month).from.slice(0, 8);
  return [...bookingsByDate(bookings)].flatMap(([date, day]) => (date.startsWith(prefix) ? day : []));
}

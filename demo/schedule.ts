import { toIsoDate } from '../src/ui/format/calendar';

import type { Booking, Company, Place, Wish } from './records';

export interface TimedWish extends Wish {
  /** HH:MM */
  startTime: string;
}

/** What stands in the salons' books. */
interface Books {
  bookings: readonly Booking[];
}

type Span = Pick<Booking, 'startTime' | 'durationMinutes'>;

/** The date so many days after the machine's. */
export function inDays(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return toIsoDate(date);
}

export function hoursAgo(hours: number): string {
  return new Date(Date.now() - hours * 60 * 60 * 1000).toISOString();
}

export function isOpen({ hasFullService, closedWeekdays }: Company, date: string): boolean {
  return hasFullService && !closedWeekdays.includes(new Date(`${date}T12:00`).getDay());
}

/** Counts the days on which the salon is open, from tomorrow on. */
export function openDay(company: Company, nth: number): string {
  const days = Array.from({ length: 3 * nth + 7 }, (_, index) => inDays(index + 1));
  return days.filter((date) => isOpen(company, date))[nth - 1]!;
}

/** How the artists do a service, cheapest first. */
export function offersFor({ services, employees }: Company, { serviceId, employeeId }: Wish) {
  if (!services.some(({ id, isActive }) => id === serviceId && isActive)) return [];
  return employees
    .filter(({ id, isActive }) => isActive && (employeeId === null || id === employeeId))
    .flatMap(({ id, services }) => services.map((offer) => ({ ...offer, employeeId: id })))
    .filter((offer) => offer.serviceId === serviceId)
    .sort((a, b) => a.price - b.price);
}

/**
 * Gives each service of a visit to an artist, or tells what is in the way. Whatever is shown as free and whatever is
 * booked goes through here.
 */
export function placeVisit(
  { bookings }: Books,
  company: Company,
  date: string,
  wishes: readonly TimedWish[],
): Place[] | 'SLOT_TAKEN' | 'OVERLAP_NOT_ALLOWED' {
  const taken = bookings.filter(
    (booking) => booking.companyId === company.id && booking.date === date && booking.status !== 'cancelled',
  );
  const places: Place[] = [];
  for (const wish of wishes) {
    const place = offersFor(company, wish)
      .map((offer) => ({ ...offer, startTime: wish.startTime }))
      .find(
        (candidate) =>
          isWithinHours(company, date, candidate) &&
          !taken.some(
            (booking) => booking.employeeId === candidate.employeeId && overlap(booking, candidate),
          ),
      );
    if (!place) return 'SLOT_TAKEN';
    if (places.some((other) => overlap(other, place))) return 'OVERLAP_NOT_ALLOWED';
    places.push(place);
  }
  return places;
}

/** The times at which a service could start on a day. Its place is null where something is in the way. */
export function timesOf(
  books: Books,
  company: Company,
  date: string,
  wish: Wish,
  others: readonly TimedWish[] = [],
): { time: string; place: Place | null }[] {
  if (!isOpen(company, date)) return [];
  const { startTime, endTime, slotIntervalMinutes } = company.businessHours;
  const shortest = Math.min(...offersFor(company, wish).map(({ durationMinutes }) => durationMinutes));
  const times = [];
  for (
    let start = minutesOf(startTime);
    start + shortest <= minutesOf(endTime);
    start += slotIntervalMinutes
  ) {
    const time = timeOf(start);
    const places = placeVisit(books, company, date, [...others, { ...wish, startTime: time }]);
    times.push({ time, place: typeof places === 'string' ? null : (places.at(-1) ?? null) });
  }
  return times;
}

/** Whether all services of a visit find a time on a day. */
export function hasRoom(books: Books, company: Company, date: string, wishes: readonly Wish[]): boolean {
  const placed: TimedWish[] = [];
  return wishes.every((wish) => {
    const first = timesOf(books, company, date, wish, placed).find(({ place }) => place);
    return first && placed.push({ ...wish, startTime: first.time });
  });
}

export function overlap(one: Span, other: Span): boolean {
  return minutesOf(one.startTime) < endOf(other) && minutesOf(other.startTime) < endOf(one);
}

export function minutesOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

export function timeOf(minutes: number): string {
  return [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

function isWithinHours(company: Company, date: string, span: Span): boolean {
  const { startTime, endTime } = company.businessHours;
  return (
    isOpen(company, date) &&
    minutesOf(span.startTime) >= minutesOf(startTime) &&
    endOf(span) <= minutesOf(endTime) &&
    new Date(`${date}T${span.startTime}`).getTime() > Date.now()
  );
}

function endOf({ startTime, durationMinutes }: Span): number {
  return minutesOf(startTime) + durationMinutes;
}

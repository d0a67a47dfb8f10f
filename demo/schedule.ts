import { type MinuteRange, overlap } from '../src/modules/agenda/minute-range';
import { toIsoDate } from '../src/ui/format/calendar';
import { MINUTES_PER_DAY, toMinutes, toTime } from '../src/ui/format/times';

import type { Booking, Company, Place, Wish } from './records';
import { obstacleTo, worksOn } from './workday';

export interface TimedWish extends Wish {
  /** HH:MM */
  startTime: string;
}

/** What stands in the salons' books. */
interface Books {
  bookings: readonly Booking[];
}

type Time = Pick<Booking, 'startTime' | 'durationMinutes'>;

/** The date so many days after the machine's. */
export function inDays(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return toIsoDate(date);
}

export function hoursAgo(hours: number): string {
  return new Date(Date.now() - hours * 60 * 60 * 1000).toISOString();
}

/** Whether anybody works on a day. */
export function isOpen(company: Company, date: string): boolean {
  return (
    company.hasFullService &&
    company.employees.some(
      ({ id: employeeId, isActive }) => isActive && worksOn(company, { employeeId, date }),
    )
  );
}

/** Counts the days on which the salon is open, from tomorrow on; below zero, from yesterday back. */
export function openDay(company: Company, nth: number): string {
  const count = Math.abs(nth);
  const days = Array.from({ length: 3 * count + 7 }, (_, index) => inDays(Math.sign(nth) * (index + 1)));
  let openDays = 0;
  return days.find((date) => isOpen(company, date) && ++openDays === count)!;
}

/** How the artists do a service, cheapest first. */
export function offersFor({ services, employees }: Company, { serviceId, employeeId }: Wish) {
  if (!services.some(({ id, isActive }) => id === serviceId && isActive)) return [];
  return employees
    .filter(({ id, isActive }) => isActive && (employeeId === null || id === employeeId))
    .flatMap(({ id, services }) =>
      services
        .filter((offer) => offer.serviceId === serviceId)
        .map((offer) => ({ ...offer, employeeId: id })),
    )
    .sort((a, b) => a.price - b.price);
}

/**
 * Gives each service of a visit to an artist, or tells what is in the way. Whatever is shown as free and whatever is
 * booked goes through here.
 */
export function placeVisit(
  books: Books,
  company: Company,
  date: string,
  wishes: readonly TimedWish[],
): Place[] | 'SLOT_TAKEN' | 'OVERLAP_NOT_ALLOWED' {
  const taken = bookingsOn(books, company, date);
  const places: Place[] = [];
  for (const wish of wishes) {
    const place = placesFor(company, date, wish).find(
      ({ employeeId, ...time }) =>
        !taken.some((booking) => booking.employeeId === employeeId && doOverlap(booking, time)),
    );
    if (!place || isTooLate(company, date, wish.startTime)) return 'SLOT_TAKEN';
    if (places.some((other) => doOverlap(other, place))) return 'OVERLAP_NOT_ALLOWED';
    places.push(place);
  }
  return places;
}

/** The times at which clients may still ask for a service. Its place is null where something is in the way. */
export function timesOf(
  books: Books,
  company: Company,
  date: string,
  wish: Wish,
  others: readonly TimedWish[] = [],
): { time: string; place: Place | null }[] {
  const day = { bookings: bookingsOn(books, company, date) };
  return slotStarts(company)
    .map(toTime)
    .filter((startTime) => !isTooLate(company, date, startTime))
    .filter((startTime) => placesFor(company, date, { ...wish, startTime }).length > 0)
    .map((time) => {
      const places = placeVisit(day, company, date, [...others, { ...wish, startTime: time }]);
      return { time, place: typeof places === 'string' ? null : (places.at(-1) ?? null) };
    });
}

/** Whether all services of a visit find a time on a day. */
export function hasRoom(books: Books, company: Company, date: string, wishes: readonly Wish[]): boolean {
  const placed: TimedWish[] = [];
  return wishes.every((wish) => {
    const first = timesOf(books, company, date, wish, placed).find(({ place }) => place);
    return first && placed.push({ ...wish, startTime: first.time });
  });
}

export function doOverlap(one: Time, other: Time): boolean {
  return overlap(minutesOf(one), minutesOf(other));
}

export function minutesOf({ startTime, durationMinutes }: Time): MinuteRange {
  const start = toMinutes(startTime);
  return { start, end: start + durationMinutes };
}

/** Clients book as far ahead as the company asks for, and never for a time that has begun. */
export function isTooLate({ toleranceHours }: Company, date: string, startTime: string): boolean {
  const notice = (toleranceHours ?? 0) * 60 * 60 * 1000;
  return Date.parse(`${date}T${startTime}`) <= Date.now() + notice;
}

/** Those that hold their time. */
export function bookingsOn({ bookings }: Books, company: Company, date: string): Booking[] {
  return bookings.filter(
    (booking) => booking.companyId === company.id && booking.date === date && booking.status !== 'cancelled',
  );
}

/** The artists who do the service and work at that time, cheapest first, whatever is booked. */
function placesFor(company: Company, date: string, { startTime, ...wish }: TimedWish): Place[] {
  if (!company.hasFullService) return [];
  return offersFor(company, wish)
    .map((offer) => ({ ...offer, startTime }))
    .filter((place) => !obstacleTo(company, { employeeId: place.employeeId, date }, minutesOf(place)));
}

/** Also those before and after the business hours, which some artists don't keep. */
function slotStarts({ businessHours: { startTime, slotIntervalMinutes: interval } }: Company): number[] {
  const first = toMinutes(startTime) % interval;
  return Array.from({ length: MINUTES_PER_DAY / interval }, (_, slot) => first + slot * interval);
}

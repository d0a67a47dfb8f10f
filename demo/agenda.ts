import { randomUUID } from 'node:crypto';

import { ApiError } from './api-error';
import { priceOn } from './prices';
import type { Offer } from './salons';
import { minutesOf, offersFor, overlap, placeVisit, type TimedWish, timesOf, type Wish } from './schedule';
import type { Company } from './world';

/** What the salons and their clients have arranged, and what the clients were told. */
export interface Agenda {
  bookings: Booking[];
  waitlist: WaitlistEntry[];
  notifications: Notification[];
}

/** A service as an artist does it, at a time (HH:MM). */
export interface Place extends Offer {
  employeeId: string;
  startTime: string;
}

export interface Booking extends Place {
  id: string;
  /** Those of one visit share it. */
  groupId: string;
  companyId: string;
  /** Some clients have no account. */
  personId: string;
  /** YYYY-MM-DD */
  date: string;
  status: 'pending' | 'confirmed' | 'cancelled' | 'completed' | 'noShow';
  confirmationOpensAt: string;
}

export interface WaitlistEntry extends Wish {
  id: string;
  personId: string;
  companyId: string;
  date: string;
  /** HH:MM:SS, both. */
  fromTime: string;
  toTime: string;
  offer: Place | null;
}

export interface Notification {
  id: string;
  personId: string;
  companyId: string;
  createdAt: string;
  read: boolean;
  type: string;
  bookingGroupId?: string;
  waitlistEntryId?: string;
  actionState?: 'pending' | 'confirmed' | 'cancelled' | 'expired';
  /** What the text of its type tells of. */
  visit?: { date: string; places: readonly Place[] };
  /** In the words of whoever wrote it. */
  message?: { title: string; body: string; footer?: string; imageBlobId?: string };
}

export function book(
  agenda: Agenda,
  company: Company,
  personId: string,
  date: string,
  wishes: readonly TimedWish[],
): Booking[] {
  if (!company.hasFullService) throw new ApiError(409, 'FULL_SERVICE_DISABLED');
  if (wishes.length > 1 && !company.allowsMultipleBookings) throw new ApiError(409, 'MULTI_BOOKING_DISABLED');
  const places = placeVisit(agenda, company, date, wishes);
  if (typeof places === 'string') throw new ApiError(409, places);
  const visit = toVisit(company, personId, date, places);
  agenda.bookings.push(...visit);
  tellOfVisit(agenda, visit, { type: 'BookingCreated' });
  return visit;
}

export function toVisit(
  company: Company,
  personId: string,
  date: string,
  places: readonly Place[],
  details: Partial<Booking> = {},
): Booking[] {
  const groupId = randomUUID();
  const dayBefore = new Date(`${date}T09:00`);
  dayBefore.setDate(dayBefore.getDate() - 1);
  return places.map((place) => ({
    ...place,
    id: randomUUID(),
    groupId,
    companyId: company.id,
    personId,
    date,
    price: priceOn(company, place, date).effectivePrice,
    status: 'pending',
    confirmationOpensAt: dayBefore.toISOString(),
    ...details,
  }));
}

/** The freed times are offered to whoever waits for one. */
export function cancel(agenda: Agenda, company: Company, visit: readonly Booking[]): void {
  for (const booking of visit) booking.status = 'cancelled';
  settle(agenda, { bookingGroupId: visit[0]?.groupId }, 'cancelled');
  for (const entry of agenda.waitlist) {
    if (entry.companyId !== company.id || entry.offer) continue;
    offerTime(agenda, company, entry, (place) =>
      visit.some((freed) => freed.date === entry.date && overlap(freed, place)),
    );
  }
}

/** Gives the client the first time that fits. Tells whether there is one. */
export function offerTime(
  agenda: Agenda,
  company: Company,
  entry: WaitlistEntry,
  isWanted: (place: Place) => boolean = () => true,
): boolean {
  const { id, personId, companyId, serviceId, employeeId, date, fromTime, toTime } = entry;
  const [offer] = employeeId ? offersFor(company, entry) : [];
  const service = company.services.find((candidate) => candidate.id === serviceId);
  const lastStart = minutesOf(toTime) - (offer ?? service)!.durationMinutes;
  entry.offer =
    timesOf(agenda, company, date, entry)
      .flatMap(({ place }) => place ?? [])
      .find((place) => {
        const start = minutesOf(place.startTime);
        return start >= minutesOf(fromTime) && start <= lastStart && isWanted(place);
      }) ?? null;
  if (!entry.offer) return false;
  tell(agenda, {
    personId,
    companyId,
    type: 'WaitlistOffer',
    waitlistEntryId: id,
    actionState: 'pending',
    visit: { date, places: [entry.offer] },
  });
  return true;
}

type News = Omit<Notification, 'id' | 'createdAt' | 'read'> & Partial<Notification>;

export function tellOfVisit(
  agenda: Agenda,
  visit: readonly Booking[],
  news: Pick<News, 'type'> & Partial<News>,
): void {
  const [first] = visit;
  if (!first) return;
  const { personId, companyId, groupId, date } = first;
  tell(agenda, { personId, companyId, bookingGroupId: groupId, visit: { date, places: visit }, ...news });
}

export function tell(agenda: Agenda, news: News): void {
  agenda.notifications.push({
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    read: false,
    ...news,
  });
}

/** However the client answered, a notification that asked for it asks no more. */
export function settle(
  { notifications }: Agenda,
  about: Pick<Notification, 'bookingGroupId' | 'waitlistEntryId'>,
  actionState: Notification['actionState'],
): void {
  for (const notification of notifications) {
    const isAbout =
      notification.bookingGroupId === about.bookingGroupId &&
      notification.waitlistEntryId === about.waitlistEntryId;
    if (isAbout && notification.actionState === 'pending') notification.actionState = actionState;
  }
}

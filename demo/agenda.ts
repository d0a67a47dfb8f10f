import { randomUUID } from 'node:crypto';

import { ApiError } from './api-error';
import { priceOn } from './prices';
import type { Booking, Company, Notification, Place, WaitlistEntry } from './records';
import { minutesOf, offersFor, overlap, placeVisit, type TimedWish, timesOf } from './schedule';
import type { World } from './world';

export function book(
  world: World,
  company: Company,
  personId: string,
  date: string,
  wishes: readonly TimedWish[],
): Booking[] {
  if (!company.hasFullService) throw new ApiError(409, 'FULL_SERVICE_DISABLED');
  if (wishes.length > 1 && !company.allowsMultipleBookings) throw new ApiError(409, 'MULTI_BOOKING_DISABLED');
  const places = placeVisit(world, company, date, wishes);
  if (typeof places === 'string') throw new ApiError(409, places);
  const visit = toVisit(company, personId, date, places);
  world.bookings.push(...visit);
  tellOfVisit(world, visit, { type: 'BookingCreated' });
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
export function cancel(world: World, company: Company, visit: readonly Booking[]): void {
  for (const booking of visit) booking.status = 'cancelled';
  settle(world, { bookingGroupId: visit[0]?.groupId }, 'cancelled');
  for (const entry of world.waitlist) {
    if (entry.companyId !== company.id || entry.offer) continue;
    offerTime(world, company, entry, (place) =>
      visit.some((freed) => freed.date === entry.date && overlap(freed, place)),
    );
  }
}

/** Gives the client the first time that fits. Tells whether there is one. */
export function offerTime(
  world: World,
  company: Company,
  entry: WaitlistEntry,
  isWanted: (place: Place) => boolean = () => true,
): boolean {
  const { id, personId, companyId, serviceId, employeeId, date, fromTime, toTime } = entry;
  const [offer] = employeeId ? offersFor(company, entry) : [];
  const service = company.services.find((candidate) => candidate.id === serviceId);
  const lastStart = minutesOf(toTime) - (offer ?? service)!.durationMinutes;
  entry.offer =
    timesOf(world, company, date, entry)
      .flatMap(({ place }) => place ?? [])
      .find((place) => {
        const start = minutesOf(place.startTime);
        return start >= minutesOf(fromTime) && start <= lastStart && isWanted(place);
      }) ?? null;
  if (!entry.offer) return false;
  tell(world, {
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
  world: World,
  visit: readonly Booking[],
  news: Pick<News, 'type'> & Partial<News>,
): void {
  const [first] = visit;
  if (!first) return;
  const { personId, companyId, groupId, date } = first;
  tell(world, { personId, companyId, bookingGroupId: groupId, visit: { date, places: visit }, ...news });
}

export function tell(world: World, news: News): void {
  world.notifications.push({
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    read: false,
    ...news,
  });
}

/** However the client answered, a notification that asked for it asks no more. */
export function settle(
  { notifications }: World,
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

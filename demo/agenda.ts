import { randomUUID } from 'node:crypto';

import { shiftDate } from '../src/ui/format/calendar';
import { MINUTES_PER_DAY, toMinutes } from '../src/ui/format/times';

import { ApiError } from './api-error';
import { isBlocked } from './clients';
import { applyPackages } from './held-packages';
import { priceAt } from './prices';
import type { Booking, Company, Notification, Place, TimeOffer, WaitlistEntry } from './records';
import { doOverlap, offersFor, placeVisit, type TimedWish, timesOf } from './schedule';
import type { World } from './world';

type DatedPlace = Place & Pick<Booking, 'date'>;

export function book(
  world: World,
  company: Company,
  personId: string,
  date: string,
  wishes: readonly TimedWish[],
): Booking[] {
  if (isBlocked(world, { companyId: company.id, personId })) throw new ApiError(409, 'CLIENT_BLOCKED');
  if (!company.hasFullService) throw new ApiError(409, 'FULL_SERVICE_DISABLED');
  if (wishes.length > 1 && !company.businessHours.allowsMultipleBookings)
    throw new ApiError(409, 'MULTI_BOOKING_DISABLED');
  const places = placeVisit(world, company, date, wishes);
  if (typeof places === 'string') throw new ApiError(409, places);
  const visit = toVisit(company, personId, date, places);
  for (const booking of visit) {
    applyPackages(booking, world);
    world.bookings.push(booking);
  }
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
  const visit = { personId, date, groupId: randomUUID() };
  return places.map((place) => ({ ...toBooking(company, place, visit), ...details }));
}

export function toBooking(
  company: Company,
  place: Place,
  { personId, date, groupId }: Pick<Booking, 'personId' | 'date' | 'groupId'>,
  chosenRuleIds?: readonly string[],
): Booking {
  const { effectivePrice, appliedPromotions } = priceAt(
    company,
    place,
    { date, time: place.startTime },
    chosenRuleIds,
  );
  return {
    ...place,
    price: effectivePrice,
    promotions: appliedPromotions.map(({ promotionRuleId: id, name, delta }) => ({ id, name, delta })),
    packages: [],
    id: randomUUID(),
    groupId,
    companyId: company.id,
    personId,
    date,
    status: 'pending',
    note: null,
    confirmationOpensAt: new Date(`${shiftDate(date, -1)}T09:00`).toISOString(),
  };
}

export function cancel(world: World, company: Company, visit: readonly Booking[]): void {
  for (const booking of visit) booking.status = 'cancelled';
  settle(world, { bookingGroupId: visit[0]?.groupId }, 'cancelled');
  offerFreedTimes(world, company, visit);
}

/** To whoever waits for one. */
export function offerFreedTimes(world: World, company: Company, places: readonly DatedPlace[]): void {
  for (const entry of world.waitlist) {
    if (entry.companyId !== company.id || entry.offer) continue;
    offerTime(world, company, entry, (place) =>
      places.some((freed) => freed.date === place.date && doOverlap(freed, place)),
    );
  }
}

/** Gives the client the first time that fits. Tells whether there is one. */
export function offerTime(
  world: World,
  company: Company,
  entry: WaitlistEntry,
  isWanted: (place: DatedPlace) => boolean = () => true,
): boolean {
  if (isBlocked(world, entry)) return false;
  const { serviceId, employeeId, fromDate, fromTime, toDate, toTime } = entry;
  const [offer] = employeeId ? offersFor(company, entry) : [];
  const service = company.services.find((candidate) => candidate.id === serviceId);
  const { durationMinutes } = (offer ?? service)!;
  for (let date = fromDate; date <= toDate; date = shiftDate(date, 1)) {
    const firstStart = date === fromDate ? toMinutes(fromTime) : 0;
    const lastStart = (date === toDate ? toMinutes(toTime) : MINUTES_PER_DAY) - durationMinutes;
    const place = timesOf(world, company, date, entry)
      .flatMap((slot) => (slot.place ? { ...slot.place, date } : []))
      .find((free) => {
        const start = toMinutes(free.startTime);
        return start >= firstStart && start <= lastStart && isWanted(free);
      });
    if (place) return Boolean(offerPlace(world, entry, place));
  }
  return false;
}

export function offerPlace(world: World, entry: WaitlistEntry, place: DatedPlace): TimeOffer {
  const { id, personId, companyId } = entry;
  const notifiedAt = world.now();
  const offer: TimeOffer = { ...place, id: randomUUID(), outcome: 'pending', notifiedAt, respondedAt: null };
  entry.offer = offer;
  entry.offers.push(offer);
  tell(world, {
    personId,
    companyId,
    type: 'WaitlistOffer',
    waitlistEntryId: id,
    actionState: 'pending',
    visit: { date: place.date, places: [place] },
  });
  return offer;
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
  if (isBlocked(world, news)) return;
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

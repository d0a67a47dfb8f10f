import { compareTexts } from '#/core/compare-texts';
import { type AgendaBooking, bookingsOn } from '#/modules/agenda';
import type { ChargeStatus } from '#/modules/cash/records/charge-schemas';

import { type ChargeState, isChargeable, isOwed, unchargedServices, visitChargeState } from './charge-state';

/** One visit of a day, to be charged. */
export interface BillingVisit {
  bookingGroupId: string;
  clientId: string;
  clientName: string;
  /** Of its first booking. */
  startTime: string;
  /** By their start. */
  bookings: AgendaBooking[];
  chargeable: boolean;
  state: ChargeState;
}

export type StatusOf = (bookingGroupId: string) => ChargeStatus | null | undefined;

/** The visits of a date, by their start and then by name. Without `statusOf`, nobody knows yet what was charged. */
export function billingVisits(
  bookings: readonly AgendaBooking[],
  date: string,
  statusOf: StatusOf | null,
): BillingVisit[] {
  const visits = new Map<string, BillingVisit>();
  for (const booking of bookingsOn(bookings, date)) {
    const { bookingGroupId, clientId, clientName, startTime } = booking;
    const visit = visits.get(bookingGroupId);
    if (visit) visit.bookings.push(booking);
    else {
      visits.set(bookingGroupId, {
        bookingGroupId,
        clientId,
        clientName,
        startTime,
        bookings: [booking],
        chargeable: false,
        state: 'none',
      });
    }
  }
  return [...visits.values()]
    .map((visit): BillingVisit => ({
      ...visit,
      chargeable: visit.bookings.some(({ status }) => isChargeable(status)),
      state: statusOf ? visitChargeState(statusOf(visit.bookingGroupId), visit.bookings) : 'unread',
    }))
    .sort((a, b) => compareTexts(a.startTime, b.startTime) || a.clientName.localeCompare(b.clientName));
}

/** How many bookings of the visits are still to bill: of a visit on which money is owed, each that is chargeable. */
export function pendingToBill(visits: readonly BillingVisit[], statusOf: StatusOf): number {
  const counts = visits.map(({ bookingGroupId, bookings, state }) => {
    if (state === 'paid') return 0;
    const status = statusOf(bookingGroupId);
    return unchargedServices(isOwed(status) ? null : status, bookings).length;
  });
  return counts.reduce((sum, count) => sum + count, 0);
}

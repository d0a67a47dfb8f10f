import { roundToCents } from '#/core/round-to-cents';
import { toMinutes } from '#/ui/format/times';

import type { BillingVisit, StatusOf } from './billing-visits';
import { amountToCollect, isChargeable } from './charge-state';

/** A visit of the day that is still to be paid for. */
export interface DayCollectionItem extends Pick<BillingVisit, 'bookingGroupId' | 'clientName' | 'startTime'> {
  startMinutes: number;
  /** Those that may be charged. */
  bookings: BillingVisit['bookings'];
  amount: number;
  /** "pending" when some of the visit was charged before. */
  state: 'none' | 'pending';
}

export interface DayCollections {
  /** The visits that have begun. */
  overdue: DayCollectionItem[];
  upcoming: DayCollectionItem[];
  overdueTotal: number;
  upcomingTotal: number;
  collected: number;
  /** What the day brings once all have paid. */
  expected: number;
}

/** What the visits of a day have brought, and what they still owe. */
export function dayCollections(
  visits: readonly BillingVisit[],
  nowMinutes: number,
  statusOf: StatusOf,
): DayCollections {
  const chargeable = visits.filter((visit) => visit.chargeable);
  const items = chargeable.flatMap(({ state, ...visit }): DayCollectionItem[] => {
    if (state === 'paid') return [];
    const { bookingGroupId, clientName, startTime } = visit;
    return [
      {
        ...{ bookingGroupId, clientName, startTime, state },
        startMinutes: toMinutes(startTime),
        bookings: visit.bookings.filter(({ status }) => isChargeable(status)),
        amount: amountToCollect(statusOf(bookingGroupId), visit.bookings),
      },
    ];
  });
  const overdue = items.filter(({ startMinutes }) => startMinutes <= nowMinutes);
  const upcoming = items.filter(({ startMinutes }) => startMinutes > nowMinutes);
  const overdueTotal = sumOf(overdue.map(({ amount }) => amount));
  const upcomingTotal = sumOf(upcoming.map(({ amount }) => amount));
  const collected = sumOf(chargeable.map(({ bookingGroupId }) => statusOf(bookingGroupId)?.totalPaid ?? 0));
  const expected = sumOf([collected, overdueTotal, upcomingTotal]);
  return { overdue, upcoming, overdueTotal, upcomingTotal, collected, expected };
}

function sumOf(amounts: readonly number[]): number {
  return roundToCents(amounts.reduce((sum, amount) => sum + amount, 0));
}

import { roundToCents } from '#/core/round-to-cents';
import { toMinutes } from '#/ui/format/times';

import type { BillingVisit, StatusOf } from './billing-visits';
import { amountToCollect, isChargeable } from './charge-state';

/** A visit of the day that is still to be paid for, as far as is known. */
export interface DayCollectionItem extends Pick<BillingVisit, 'bookingGroupId' | 'clientName' | 'startTime'> {
  startMinutes: number;
  /** Those that may be charged. */
  bookings: BillingVisit['bookings'];
  /** Null as long as nobody knows what was paid. */
  amount: number | null;
  /** "pending" when some of the visit was charged before. */
  state: Exclude<BillingVisit['state'], 'paid'>;
}

export interface DayCollections {
  /** The visits that have begun. */
  overdue: DayCollectionItem[];
  upcoming: DayCollectionItem[];
  /** All visits, as long as nobody knows what was paid: the others are empty then, and the totals nothing. */
  unread: DayCollectionItem[];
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
  statusOf: StatusOf | null,
): DayCollections {
  const chargeable = visits.filter((visit) => visit.chargeable);
  const items = chargeable.flatMap(({ state, ...visit }): DayCollectionItem[] => {
    if (state === 'paid') return [];
    const { bookingGroupId, clientName, startTime } = visit;
    return [
      {
        bookingGroupId,
        clientName,
        startTime,
        state,
        startMinutes: toMinutes(startTime),
        bookings: visit.bookings.filter(({ status }) => isChargeable(status)),
        amount: statusOf && amountToCollect(statusOf(bookingGroupId), visit.bookings),
      },
    ];
  });
  const [owed, unread] = statusOf ? [items, []] : [[], items];
  const overdue = owed.filter(({ startMinutes }) => startMinutes <= nowMinutes);
  const upcoming = owed.filter(({ startMinutes }) => startMinutes > nowMinutes);
  const overdueTotal = sumOf(overdue.map(({ amount }) => amount));
  const upcomingTotal = sumOf(upcoming.map(({ amount }) => amount));
  const collected = sumOf(chargeable.map(({ bookingGroupId }) => statusOf?.(bookingGroupId)?.totalPaid));
  const expected = sumOf([collected, overdueTotal, upcomingTotal]);
  return { overdue, upcoming, unread, overdueTotal, upcomingTotal, collected, expected };
}

function sumOf(amounts: readonly (number | null | undefined)[]): number {
  return roundToCents(amounts.reduce<number>((sum, amount) => sum + (amount ?? 0), 0));
}

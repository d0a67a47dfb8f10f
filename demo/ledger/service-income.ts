import type { DateRange } from '../../src/core/sync/date-range';

import type { Book, ChargedService, Entry } from './book';
import { isWithin } from './figures';

/** What was charged and paid for one service in some days, in cents. */
export interface ServiceIncome {
  visitId: string;
  date: string;
  service: ChargedService;
  /** Whether it was charged in these days, and not cancelled in them. */
  isCharged: boolean;
  commission: number;
  /** What the client paid for it. What the artist gets of that is paid out later. */
  income: number;
}

/** The sum of the incomes is what clients paid in these days. */
export function serviceIncomes({ entries }: Book, range: DateRange): ServiceIncome[] {
  const visits = new Map<string, Entry[]>();
  for (const entry of entries) {
    if (entry.visitId && isWithin(range, entry)) visits.set(entry.visitId, []);
  }
  for (const entry of entries) visits.get(entry.visitId ?? '')?.push(entry);

  return [...visits].flatMap(([visitId, all]) => {
    const services = new Map(all.flatMap(({ service }) => (service ? [[service.bookingId, service]] : [])));
    const bookingIds = [...services.keys()];
    const before = paidByBooking(
      all.filter(({ date }) => date < range.from),
      bookingIds,
    );
    const after = paidByBooking(
      all.filter(({ date }) => date <= range.to),
      bookingIds,
    );
    const inRange = all.filter((entry) => isWithin(range, entry));
    return [...services.values()].flatMap((service) => {
      const { bookingId } = service;
      const own = inRange.filter((entry) => entry.service?.bookingId === bookingId);
      const chargeCount = sum(own, 'serviceCharge', () => 1);
      const commission = sum(own, 'commission');
      const income = after.get(bookingId)! - before.get(bookingId)!;
      if (chargeCount === 0 && commission === 0 && income === 0) return [];
      return { visitId, date: inRange[0]!.date, service, isCharged: chargeCount > 0, commission, income };
    });
  });
}

/** Payments are for the whole visit: they cover one service after the other. */
function paidByBooking(entries: readonly Entry[], bookingIds: readonly string[]): Map<string, number> {
  let paid = sum(entries, 'clientPayment');
  return new Map(
    bookingIds.map((id, index) => {
      const own = entries.filter(({ service }) => service?.bookingId === id);
      const isLast = index === bookingIds.length - 1;
      const covered = isLast ? paid : Math.min(paid, sum(own, 'serviceCharge'));
      paid -= covered;
      return [id, covered];
    }),
  );
}

function sum(
  entries: readonly Entry[],
  type: Entry['type'],
  valueOf = ({ amount }: Entry) => amount,
): number {
  return entries
    .filter((entry) => entry.type === type)
    .reduce((total, entry) => total + (entry.isReversal ? -valueOf(entry) : valueOf(entry)), 0);
}

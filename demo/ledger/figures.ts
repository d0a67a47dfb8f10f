import type { DateRange } from '../../src/core/sync/date-range';
import { monthOf, weekOf } from '../../src/modules/finance/finance-periods';
import type { EarningsSummary } from '../../src/modules/finance/finance-schemas';
import { shiftDate } from '../../src/ui/format/calendar';

import { type Account, amountFor, type Book, type Entry, fromCents } from './book';

export function isWithin({ from, to }: DateRange, { date }: Pick<Entry, 'date'>): boolean {
  return date >= from && date <= to;
}

/** What came to an account in some days, of everything or of one type, in cents. */
export function sumIn({ entries }: Book, account: Account, range: DateRange, type?: Entry['type']): number {
  return entries
    .filter((entry) => isWithin(range, entry) && (!type || entry.type === type))
    .reduce((sum, entry) => sum + amountFor(account, entry), 0);
}

/** What clients paid to the business, or what an artist's services brought the artist. */
export function earningsOf(book: Book, account: Account, date: string): EarningsSummary {
  const type = account === 'money' ? 'clientPayment' : 'commission';
  const sum = (range: DateRange) => fromCents(sumIn(book, account, range, type));
  const [week, month] = [weekOf(date), monthOf(date)];
  return {
    today: sum({ from: date, to: date }),
    thisWeek: sum(week),
    thisMonth: sum(month),
    previousWeek: sum(weekOf(shiftDate(week.from, -1))),
    previousMonth: sum(monthOf(shiftDate(month.from, -1))),
  };
}

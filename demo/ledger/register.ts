import { ApiError } from '../api-error';
import { todayAt } from '../companies';
import type { Company } from '../records';

import { amountFor, type Book, METHOD, type Move, type Register } from './book';

/** The latest of a day. */
export function registerOn({ registers }: Book, date: string): Register | undefined {
  return registers.findLast((register) => register.date === date);
}

/** The earliest day that nobody has closed. */
export function unclosedBefore({ registers }: Book, today: string): Register | undefined {
  return registers.find(({ date, isOpen }) => isOpen && date < today);
}

/** The cash that should be there. */
export function expectedCash({ entries }: Book, { date, openingAmount }: Register): number {
  return entries
    .filter((entry) => entry.date === date && entry.method === METHOD.cash)
    .reduce((sum, entry) => sum + amountFor('money', entry), openingAmount);
}

/** Refuses what can't be entered on a day any more, or not yet. */
export function demandOpenDay(book: Book, company: Company, date: string, moves: readonly Move[]): void {
  const today = todayAt(company);
  if (date > today) throw new ApiError(409, 'FUTURE_DATE');
  if (!company.requiresCashRegister) return;
  const register = registerOn(book, date);
  if (register?.isOpen) return;
  if (register) throw new ApiError(409, 'CASH_REGISTER_DAY_CLOSED');
  if (date < today) throw new ApiError(409, 'DAY_NOT_OPEN');
  if (moves.some(({ method }) => method === METHOD.cash)) throw new ApiError(409, 'CASH_REGISTER_CLOSED');
}

import { compareTexts } from '#/core/compare-texts';
import type { DateRange } from '#/core/sync/date-range';
import { roundToCents } from '#/core/round-to-cents';
import { monthOf, weekOf } from '#/modules/finance';

import type { LedgerLine, LineType } from './ledger-schemas';

/** How a movement is cancelled. */
export type CancelKind = 'expense' | 'income' | 'employee';

export type LedgerPeriod = 'today' | 'week' | 'month';

const CANCEL_KINDS: Partial<Record<LineType, CancelKind>> = {
  expense: 'expense',
  cashInjection: 'income',
  loan: 'employee',
  repaymentToArtist: 'employee',
  repaymentFromArtistCash: 'employee',
  repaymentFromArtistCommissionOffset: 'employee',
};

/** Null when it can't be cancelled. Of what others have paid, that is done on the side of the expense. */
export function cancelKind(
  line: Pick<LedgerLine, 'type' | 'transactionId' | 'isReversal' | 'isReversed'>,
  thirdParty: ReadonlySet<string> = new Set(),
): CancelKind | null {
  if (line.isReversal || line.isReversed || line.type === null) return null;
  if (line.type === 'cashInjection' && thirdParty.has(line.transactionId)) return null;
  return CANCEL_KINDS[line.type] ?? null;
}

/** Expenses that somebody else has paid: the ledger keeps each as an expense and as an income. */
export function thirdPartyTransactions(
  lines: readonly Pick<LedgerLine, 'type' | 'transactionId'>[],
): ReadonlySet<string> {
  const idsOf = (type: LineType) =>
    lines.filter((line) => line.type === type).map(({ transactionId }) => transactionId);
  const incomes = new Set(idsOf('cashInjection'));
  return new Set(idsOf('expense').filter((id) => incomes.has(id)));
}

/** What the business took besides its services, and what it paid, the latest first. */
export function splitBusinessLines<Line extends Pick<LedgerLine, 'type' | 'amount' | 'createdAt'>>(
  lines: readonly Line[],
) {
  const others = lines.filter(({ type }) => type !== 'clientPayment').sort(latestFirst);
  const otherIncome = others.filter(({ amount }) => amount >= 0);
  const expenses = others.filter(({ amount }) => amount < 0);
  return {
    otherIncome,
    expenses,
    otherIncomeTotal: totalOf(otherIncome),
    expensesTotal: totalOf(expenses),
  };
}

/** What the business paid and took besides its services and its artists, the latest first, and what that comes to. */
export function expensesAndIncome(lines: readonly LedgerLine[]): { movements: LedgerLine[]; net: number } {
  const movements = lines
    .filter(({ type }) => type === 'expense' || type === 'cashInjection')
    .sort(latestFirst);
  return { movements, net: totalOf(movements) };
}

/** What the business paid its artists, by its own lines. */
export function paidToArtists(lines: readonly Pick<LedgerLine, 'type' | 'amount'>[]): number {
  return roundToCents(-totalOf(lines.filter(({ type }) => type === 'repaymentToArtist')));
}

export function periodRange(period: LedgerPeriod, today: string): DateRange {
  if (period === 'today') return { from: today, to: today };
  return period === 'week' ? weekOf(today) : monthOf(today);
}

export function latestFirst(a: Pick<LedgerLine, 'createdAt'>, b: Pick<LedgerLine, 'createdAt'>): number {
  return compareTexts(b.createdAt, a.createdAt);
}

function totalOf(lines: readonly Pick<LedgerLine, 'amount'>[]): number {
  return roundToCents(lines.reduce((sum, { amount }) => sum + amount, 0));
}

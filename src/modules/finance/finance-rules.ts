import { type CashBreakdown, CLIENT_PAYMENT_METHODS, type PartyBalance } from './finance-schemas';

const TOP_DEBTS = 3;

/** The change in whole percent; null when there is nothing to compare with. */
export function pctChange(current?: number | null, previous?: number | null): number | null {
  if (current == null || !previous) return null;
  // Not −0, which would be shown as "-0".
  return Math.round(((current - previous) / previous) * 100) + 0;
}

/** Two bars whose heights go from 0 to 1, the taller one's. */
export function comparisonBars(current: number, previous: number) {
  const top = Math.max(current, previous, 0);
  const heightOf = (amount: number) => (top > 0 ? Math.max(0, amount) / top : 0);
  return {
    current: heightOf(current),
    previous: heightOf(previous),
    change: pctChange(current, previous),
  };
}

/** How a day's takings were paid. */
export function paymentMix(day: CashBreakdown) {
  const paid = CLIENT_PAYMENT_METHODS.map((kind) => ({ kind, amount: day[kind] })).filter(
    ({ amount }) => amount > 0,
  );
  const total = paid.reduce((sum, { amount }) => sum + amount, 0);
  return paid.map((part) => ({ ...part, share: part.amount / total }));
}

/** To whom the business owes most. */
export function topDebts(balances: readonly PartyBalance[]): PartyBalance[] {
  return balances
    .filter(({ balance }) => balance > 0)
    .sort((a, b) => b.balance - a.balance)
    .slice(0, TOP_DEBTS);
}

/** The part of the goal that is reached, at most 1; null without a goal. */
export function goalProgress(goal: number | null, earned?: number | null): number | null {
  return goal !== null && goal > 0 && earned != null ? Math.min(1, earned / goal) : null;
}

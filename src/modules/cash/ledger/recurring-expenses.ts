import { compareTexts } from '#/core/compare-texts';

import type { RecurringExpense } from './ledger-schemas';

/** What is due next comes first, then what is paused. */
export function sortRecurring(expenses: readonly RecurringExpense[]): RecurringExpense[] {
  return [...expenses].sort(
    (a, b) => Number(b.isActive) - Number(a.isActive) || compareTexts(a.nextDueDate, b.nextDueDate),
  );
}

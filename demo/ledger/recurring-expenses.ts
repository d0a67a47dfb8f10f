/*
 * Gives a book its first recurring expenses and enters those that have come due. Each expense
 * carries its next due date, which moves on with every entry, so a second call on the same day
 * enters nothing twice.
 */
import { monthOf, monthRange, nextDateOn, noonOf, shiftDate, toIsoDate } from '../../src/ui/format/calendar';

import { type Book, enter, METHOD, type RecurringExpense } from './book';

/** One of them is paused. */
export function firstRecurringExpenses(today: string, unit: number): RecurringExpense[] {
  const nextMonth = shiftDate(monthRange(monthOf(today)).to, 1);
  const rent: RecurringExpense = {
    id: 'rent',
    description: 'Arriendo del local',
    amount: 900 * unit,
    frequency: 1,
    nextDueDate: nextMonth,
    paymentMethod: METHOD.reserve,
    isActive: true,
  };
  // Looked for from tomorrow on, so that it isn't due at once.
  const nextMonday = nextDateOn(1, shiftDate(today, 1));
  return [
    rent,
    {
      ...rent,
      id: 'cleaning',
      description: 'Aseo',
      amount: 60 * unit,
      frequency: 0,
      nextDueDate: nextMonday,
    },
    { ...rent, id: 'ads', description: 'Publicidad en redes', amount: 120 * unit, isActive: false },
  ];
}

/** They enter themselves on their day. */
export function enterDueExpenses(book: Book, today: string, now: () => string): void {
  for (const expense of book.recurringExpenses) {
    // Catches up on each date that was missed, under that date: a weekly expense due on the 1st is
    // entered on the 16th for the 1st, 8th and 15th, and is next due on the 22nd.
    while (expense.isActive && expense.nextDueDate <= today) {
      const { amount, paymentMethod: method, description, nextDueDate: date } = expense;
      enter(book, { date, createdAt: now() }, [
        { type: 'expense', from: 'money', to: 'world', amount, method, description },
      ]);
      expense.nextDueDate = expense.frequency === 0 ? shiftDate(date, 7) : monthLater(date);
    }
  }
}

/** On the last day of a month that is shorter. */
function monthLater(date: string): string {
  const next = noonOf(date);
  // Moves to day 1 along with the month, since the 31st would otherwise spill over into the month
  // after a shorter one.
  next.setMonth(next.getMonth() + 1, 1);
  const { to } = monthRange({ year: next.getFullYear(), month: next.getMonth() });
  next.setDate(Math.min(Number(date.slice(8)), Number(to.slice(8))));
  return toIsoDate(next);
}

/*
 * Fills a new book with a past made from a company's completed bookings. The days are walked in
 * ascending order: each gets a register and the charges of its visits, and each closed one may
 * also get other movements and payouts to the artists. That order matters, since a payout is
 * worked out from the balance that the entries so far have built up. After the walk come a loan
 * and the recurring expenses, if some day is closed. Some bookings get a final price on the way,
 * so the world changes too.
 */
import { randomUUID } from 'node:crypto';

import { compareTexts } from '../../src/core/compare-texts';
import { todayAt } from '../companies';
import type { Booking, Company } from '../records';
import type { World } from '../world';

import { balanceOf, type Book, createBook, enter, METHOD, type Method, type Move } from './book';
import { firstRecurringExpenses } from './recurring-expenses';
import { usualCharge } from './usual-charge';

/**
 * Counted in units, like the amounts of the movements below. Times the unit it becomes cents:
 * 10,000,000 in pesos, 10,000 otherwise.
 */
const OPENING = 100;
const DAYS_BETWEEN_PAYOUTS = 6;
const OUT = { from: 'money', to: 'world' } as const;
const IN = { from: 'world', to: 'money' } as const;

/** What else goes in and out, each time that so many days with visits have gone by. */
const MOVEMENTS: [days: number, movement: Move][] = [
  [4, { type: 'expense', ...OUT, amount: 24, method: METHOD.cash, description: 'Café, azúcar y agua' }],
  [7, { type: 'expense', ...OUT, amount: 180, method: METHOD.card, description: 'Tintes y oxidantes' }],
  [9, { type: 'cashInjection', ...IN, amount: 45, method: METHOD.cash, description: 'Venta de champú' }],
  [11, { type: 'adjustment', ...OUT, amount: 5, method: METHOD.cash, description: 'Faltaron monedas' }],
  [22, { type: 'expense', ...OUT, amount: 900, method: METHOD.reserve, description: 'Arriendo del local' }],
];

/** A past in which each day was charged and closed, and today's register, which is open. */
export function firstBook(company: Company, world: World): Book {
  const book = createBook();
  const today = todayAt(company);
  // A thousand pesos, or a euro.
  const unit = company.currency === 'COP' ? 100_000 : 100;
  const changedAt = world.now();
  // The time of creation is capped at the present, so a visit that starts later today isn't
  // recorded as made in the future. The two are compared as text, which relies on both having the
  // same ISO format.
  const at = (date: string, time: string) => {
    const createdAt = new Date(`${date}T${time}`).toISOString();
    return { date, createdAt: createdAt < changedAt ? createdAt : changedAt, changedAt };
  };

  function enterWithArtist(type: Move['type'], date: string, employeeId: string, amount: number): void {
    const name = company.employees.find(({ id }) => id === employeeId)?.name;
    const description = `${type === 'loan' ? 'Préstamo a' : 'Comisiones de'} ${name}`;
    const accounts = { from: 'money', to: `employee/${employeeId}` } as const;
    enter(book, at(date, '19:00'), [{ type, ...accounts, amount, method: METHOD.card, description }]);
  }

  function payArtists(date: string): void {
    for (const { id: employeeId } of company.employees) {
      const owed = balanceOf(book, `employee/${employeeId}`);
      // Pays whole units only and leaves the rest owed: with a unit of 100, a balance of 12,345
      // pays 12,300 and the cutoff keeps 45. Below one unit, or with a negative balance, there is
      // neither a payment nor a cutoff.
      const amount = Math.floor(owed / unit) * unit;
      if (amount <= 0) continue;
      enterWithArtist('repaymentToArtist', date, employeeId, amount);
      book.cutoffs.push({ id: randomUUID(), employeeId, date, remainingBalance: owed - amount });
    }
  }

  // Runs on across the days, so the patterns of discounts, part payments and methods don't start
  // again each morning.
  let visitCount = 0;
  for (const [dayCount, [date, visits]] of visitsByDay(company, world.bookings, today).entries()) {
    const isOpen = date === today;
    const id = `${company.id}-${date}`;
    book.registers.push({ id, date, openingAmount: OPENING * unit, isOpen, discrepancyNote: null });
    for (const visit of visits) {
      // The booking itself is changed, and before usualCharge reads its final price. Counted from
      // 0, visits 3, 43, 83 and so on pay 90% for their first booking.
      const [booking] = visit as [Booking];
      // Now and then somebody pays less than was agreed.
      if (visitCount % 40 === 3) booking.finalPrice = booking.price * 0.9;
      const moves = usualCharge(company, visit, world, partPaid(visitCount), methodOf(visitCount));
      enter(book, at(date, booking.startTime), moves);
      visitCount += 1;
    }
    // Today's register stays without other movements and payouts. No later day follows it, as
    // later bookings are left out.
    if (isOpen) continue;
    // Each falls on the last day of its round: with a count of 4, on days 3, 7, 11 and so on,
    // counted from 0.
    for (const [count, movement] of MOVEMENTS) {
      if (dayCount % count !== count - 1) continue;
      enter(book, at(date, '18:30'), [{ ...movement, amount: movement.amount * unit }]);
    }
    // Comes after the day's charges, so that their commissions are paid out too.
    if (dayCount % DAYS_BETWEEN_PAYOUTS === DAYS_BETWEEN_PAYOUTS - 1) payArtists(date);
  }

  const lastDay = book.registers.findLast(({ isOpen }) => !isOpen)?.date;
  if (lastDay) {
    const { id: lastArtist } = company.employees.at(-1)!;
    // Lending 60 units on top of what is owed leaves this artist in debt. With 2,000 owed and a
    // unit of 100, the loan is 8,000 and the balance ends at -6,000.
    const owed = Math.max(0, balanceOf(book, `employee/${lastArtist}`));
    enterWithArtist('loan', lastDay, lastArtist, owed + 60 * unit);
    book.recurringExpenses = firstRecurringExpenses(today, unit);
  }
  return book;
}

/** A few pay a half, and fewer nothing yet. */
function partPaid(visitCount: number): number {
  // Visits 7, 32, 57 and so on pay a half; 20, 51 and so on pay nothing. Visit 82 fits both
  // patterns and pays a half, as this test comes first.
  if (visitCount % 25 === 7) return 0.5;
  return visitCount % 31 === 20 ? 0 : 1;
}

function methodOf(visitCount: number): Method {
  const methods = [METHOD.cash, METHOD.card, METHOD.cash, METHOD.cash, METHOD.credit];
  return methods[visitCount % methods.length]!;
}

/** The visits of those who came, by day. Today's first one is still to be charged. */
function visitsByDay(company: Company, bookings: readonly Booking[], today: string) {
  const days = new Map<string, Map<string, Booking[]>>();
  // Puts today in even when nobody has come, so that a company with a register has one open.
  if (company.requiresCashRegister) days.set(today, new Map());
  for (const booking of bookings) {
    const { companyId, status, date, groupId } = booking;
    if (companyId !== company.id || status !== 'completed' || date > today) continue;
    const visits = days.get(date) ?? new Map<string, Booking[]>();
    days.set(date, visits);
    const visit = visits.get(groupId);
    if (visit) visit.push(booking);
    else visits.set(groupId, [booking]);
  }
  return [...days]
    .sort(([one], [other]) => compareTexts(one, other))
    .map(([date, visits]) => [date, [...visits.values()].slice(date === today ? 1 : 0)] as const);
}

/*
 * Reports the money of some days in three groups: what was paid for services, other income, and
 * expenses. Client payments come from serviceIncomes, which spreads them over the services, and
 * are left out of the other entries so that they don't count twice. Sums stay in cents until the
 * result is built.
 */
import type { DateRange } from '../../src/core/sync/date-range';

import { amountFor, type Book, fromCents } from './book';
import { isWithin } from './figures';
import { entriesOf, toLine } from './party-lines';
import { serviceIncomes } from './service-income';

/** All money that came in and went out in some days. */
export function movementsReport(book: Book, range: DateRange) {
  // Also gives services that were charged in these days but not paid, with an income of 0.
  const services = serviceIncomes(book, range);
  const others = entriesOf(book, 'money').filter(
    (entry) => isWithin(range, entry) && entry.type !== 'clientPayment',
  );
  // The sign decides the group, not the type, so an adjustment can land in either.
  const income = others.filter((entry) => amountFor('money', entry) >= 0);
  const expenses = others.filter((entry) => amountFor('money', entry) < 0);
  const serviceTotal = services.reduce((sum, service) => sum + service.income, 0);
  const [incomeTotal, expensesTotal] = [income, expenses].map((entries) =>
    entries.reduce((sum, entry) => sum + amountFor('money', entry), 0),
  ) as [number, number];
  // Expenses are negative already, so the total adds all three: 500, 45 and -120 give 425.
  return {
    serviceIncome: services.map(({ visitId, date, service, commission, income: paid }) => ({
      bookingGroupId: visitId,
      bookingId: service.bookingId,
      date,
      serviceTime: service.startTime,
      serviceShortCode: service.shortCode,
      description: service.description,
      clientName: service.clientName,
      employeeName: service.employeeName,
      serviceValue: fromCents(service.registeredPrice),
      paidValue: fromCents(paid),
      commission: fromCents(commission),
      income: fromCents(paid),
      valueMismatch: paid !== service.registeredPrice,
      commissionNote: service.commissionNote,
    })),
    otherIncome: income.map((entry) => toLine('money', entry)),
    expenses: expenses.map((entry) => toLine('money', entry)),
    serviceIncomeTotal: fromCents(serviceTotal),
    otherIncomeTotal: fromCents(incomeTotal),
    expensesTotal: fromCents(expensesTotal),
    total: fromCents(serviceTotal + incomeTotal + expensesTotal),
  };
}

import type { DateRange } from '../../src/core/sync/date-range';
import type { DashboardStats } from '../../src/modules/finance/finance-schemas';
import { commissionOf, commissionOn } from '../commissions';
import type { Company } from '../records';
import type { World } from '../world';

import { type Book, bookOf, type ChargedService, fromCents } from './book';
import { sumIn } from './figures';
import { serviceIncomes } from './service-income';

export function dashboardStats(
  company: Company,
  world: World,
  week: DateRange,
  month: DateRange,
): DashboardStats {
  const book = bookOf(company, world);
  const weekServices = serviceIncomes(book, week);
  const mismatches = weekServices
    .flatMap(({ isCharged, service }) => (isCharged ? mismatchOf(service, company, world) : []))
    .filter((mismatch) => mismatch > 0);

  const revenues = new Map<string, { employeeId: string; employeeName: string; revenue: number }>();
  for (const { income, service } of weekServices) {
    const { employeeId, employeeName } = service;
    const row = revenues.get(employeeId) ?? { employeeId, employeeName, revenue: 0 };
    revenues.set(employeeId, { ...row, revenue: row.revenue + income });
  }

  const monthServices = serviceIncomes(book, month);
  const tickets = new Set(monthServices.flatMap(({ income, visitId }) => (income > 0 ? visitId : [])));
  const clients = firstDates(book, month);
  const newClientsCount = [...clients.values()].filter((date) => date >= month.from).length;
  return {
    mismatchCount: mismatches.length,
    mismatchTotal: fromCents(mismatches.reduce((sum, mismatch) => sum + mismatch, 0)),
    employeeRanking: [...revenues.values()]
      .sort((one, other) => other.revenue - one.revenue)
      .map((row) => ({ ...row, revenue: fromCents(row.revenue) })),
    averageTicket: fromCents(Math.round(sumIn(book, 'money', month, 'clientPayment') / (tickets.size || 1))),
    newClientsCount,
    returningClientsCount: clients.size - newClientsCount,
    monthlyBalance: fromCents(sumIn(book, 'money', month)),
  };
}

/** By how much a price and its commission were changed when it was charged. */
function mismatchOf(charged: ChargedService, { employees }: Company, { bookings }: World): number {
  const { price, registeredPrice, commission, employeeId, bookingId } = charged;
  const artist = employees.find(({ id }) => id === employeeId);
  const booking = bookings.find(({ id }) => id === bookingId);
  const usual = booking ? commissionOn(price, commissionOf(artist, booking.serviceId)) : commission;
  return Math.abs(price - registeredPrice) + Math.abs(commission - usual);
}

/** When those who came in a month were charged for the first time. */
function firstDates({ entries }: Book, { from, to }: DateRange): Map<string, string> {
  const dates = new Map<string, string>();
  const recent = new Set<string>();
  for (const { type, to: client, date, isReversal, isReversed } of entries) {
    if (type !== 'serviceCharge' || isReversal || isReversed || date > to) continue;
    const first = dates.get(client);
    if (!first || date < first) dates.set(client, date);
    if (date >= from) recent.add(client);
  }
  return new Map([...dates].filter(([client]) => recent.has(client)));
}

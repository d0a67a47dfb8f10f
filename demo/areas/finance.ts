import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { compareTexts } from '../../src/core/compare-texts';
import { CLIENT_PAYMENT_METHODS, type RecentActivity } from '../../src/modules/finance/finance-schemas';
import { shiftDate } from '../../src/ui/format/calendar';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { amountFor, balanceOf, type Book, bookOf, fromCents, METHOD, type Method } from '../ledger/book';
import { createBookReader } from '../ledger/book-reader';
import { dashboardStats } from '../ledger/dashboard-stats';
import { earningsOf, sumIn } from '../ledger/figures';
import { accountOf, entriesOf, PartyQuery } from '../ledger/party-lines';
import { demandAny } from '../staff-rights';

const PATH = '/api/transactions';
const GOAL = '/api/earnings-goals/mine';

const date = z.iso.date();
const DayQuery = z.object({ date });
const StatsQuery = z.object({ weekFrom: date, weekTo: date, monthFrom: date, monthTo: date });
const Goal = z.object({ monthlyAmount: z.number().positive() });

/** The figures of a business, and those of each artist. */
export const addFinance: Area = (api, world, sessions) => {
  const bookReadBy = createBookReader(world, sessions);

  /** Everybody sees their own. */
  function own(request: FastifyRequest) {
    const { company, member } = sessions.staff(request);
    if (!member.employeeId) throw new ApiError(403, 'FORBIDDEN');
    const { employeeId } = member;
    return { book: bookOf(company, world), employeeId, account: `employee/${employeeId}` as const };
  }

  api.get(`${PATH}/today-cash-breakdown`, async (request) => {
    const { company, member } = sessions.staff(request);
    demandAny(member, /^ledger\./);
    return cashBreakdown(bookOf(company, world), DayQuery.parse(request.query).date);
  });

  api.get(`${PATH}/business-revenue-summary`, async (request) =>
    earningsOf(bookReadBy(request).book, 'money', DayQuery.parse(request.query).date),
  );

  api.get(`${PATH}/earnings-summary`, async (request) =>
    earningsOf(
      bookReadBy(request).book,
      accountOf(PartyQuery.parse(request.query)),
      DayQuery.parse(request.query).date,
    ),
  );

  api.get(`${PATH}/balance`, async (request) => ({
    balance: fromCents(balanceOf(bookReadBy(request).book, accountOf(PartyQuery.parse(request.query)))),
  }));

  api.get(`${PATH}/balances`, async (request) => {
    const { company, book } = bookReadBy(request);
    return company.employees.map(({ id: partyId, name: partyName }) => ({
      partyId,
      partyName,
      balance: fromCents(balanceOf(book, `employee/${partyId}`)),
    }));
  });

  api.get(`${PATH}/business-dashboard-stats`, async (request) => {
    const { company } = bookReadBy(request);
    const { weekFrom, weekTo, monthFrom, monthTo } = StatsQuery.parse(request.query);
    return dashboardStats(company, world, { from: weekFrom, to: weekTo }, { from: monthFrom, to: monthTo });
  });

  api.get(`${PATH}/my-earnings-summary`, async (request) => {
    const { book, account } = own(request);
    return earningsOf(book, account, DayQuery.parse(request.query).date);
  });

  api.get(`${PATH}/my-recent-activity`, async (request): Promise<RecentActivity> => {
    const { book, account } = own(request);
    const today = DayQuery.parse(request.query).date;
    const days = [6, 5, 4, 3, 2, 1, 0].map((daysAgo) => shiftDate(today, -daysAgo));
    return {
      dailyTrend: days.map((day) => ({
        date: day,
        amount: fromCents(sumIn(book, account, { from: day, to: day }, 'commission')),
      })),
      recentMovements: entriesOf(book, account)
        .sort((one, other) => compareTexts(other.createdAt, one.createdAt))
        .slice(0, 10)
        .map((entry) => ({
          date: entry.date,
          createdAt: entry.createdAt,
          description: entry.service?.description ?? entry.description,
          amount: fromCents(amountFor(account, entry)),
          clientName: entry.service?.clientName ?? null,
          serviceShortCode: entry.service?.shortCode ?? null,
        })),
    };
  });

  api.get(GOAL, async (request) => {
    const { book, employeeId } = own(request);
    return { monthlyAmount: book.goals.get(employeeId) ?? null };
  });

  api.put(GOAL, async (request) => {
    const { book, employeeId } = own(request);
    const goal = Goal.parse(request.body);
    book.goals.set(employeeId, goal.monthlyAmount);
    return goal;
  });
};

function cashBreakdown(book: Book, date: string) {
  const day = { from: date, to: date };
  const paidBy = (method: Method) =>
    sumIn(
      { ...book, entries: book.entries.filter((entry) => entry.method === method) },
      'money',
      day,
      'clientPayment',
    );
  const paid = CLIENT_PAYMENT_METHODS.map((name) => [name, paidBy(METHOD[name])] as const);
  const total = paid.reduce((sum, [, amount]) => sum + amount, 0);
  const adjustment = sumIn(book, 'money', day, 'adjustment');
  return {
    ...Object.fromEntries(paid.map(([name, amount]) => [name, fromCents(amount)])),
    total: fromCents(total),
    adjustment: fromCents(adjustment),
    netTotal: fromCents(total + adjustment),
  };
}

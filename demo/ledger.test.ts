import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { Infrastructure } from '#/core/infrastructure';
import { createAgendaModule } from '#/modules/agenda';
import { buildChargeRows, createCashModule, defaultPayments, remainingToPay } from '#/modules/cash';
import { uniqueId } from '#/platform/unique-id';

import { companyWith, todayAt } from './companies';
import { createBook } from './ledger/book';
import { leaveDayOpen } from './ledger/leave-day-open';
import type { Booking } from './records';
import { inDays } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let address: string;

beforeEach(async () => {
  server = await createDemoServer();
  address = await server.listen();
});
afterEach(() => server.close());

/** Requests of somebody who works at Estudio Norte. A write has a key of its own unless one is given. */
function requestsOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  let writeCount = 0;
  return async (name: string, body?: object, key = `${personId}-${++writeCount}`) => {
    const [method, path] = name.split(' ');
    const answer = await fetch(`${address}/api/${path}`, {
      method,
      headers: {
        Authorization: `Bearer ${accessToken}`,
        'Idempotency-Key': key,
        'Content-Type': 'application/json',
      },
      body: JSON.stringify(body),
    });
    const text = await answer.text();
    const content = text ? JSON.parse(text) : {};
    return answer.ok ? content : [answer.status, content.error?.code];
  };
}

const GROUPS = 'transactions/booking-groups';

/** What charging a visit asks: each booking at its price, or at another one. */
function chargeOf(
  visitId: string,
  date: string,
  payments: [amount: number, method: number][],
  price?: number,
) {
  const visit = server.world.bookings.filter(({ groupId }) => groupId === visitId);
  return {
    bookingGroupId: visitId,
    date,
    clientId: visit[0]!.personId,
    clientName: '',
    events: visit.map((booking) => ({
      bookingId: booking.id,
      employeeId: booking.employeeId,
      employeeName: booking.employeeId,
      serviceShortCode: 'CO',
      description: 'CO · Marta',
      serviceTime: booking.startTime,
      chargedAmount: price ?? booking.price,
      registeredValue: booking.price,
      commissionType: 0,
      commissionValue: 50,
      commissionNote: null,
    })),
    payments: payments.map(([amount, method]) => ({ amount, method })),
  };
}

/** The cash side on the device of the owner, and the agenda that it reads. */
function cashOf(companyId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: 'luis', companyId });
  const tokens = { getValidAccessToken: async () => accessToken };
  const client = new HttpClient(address, tokens);
  const infrastructure = {
    apiBaseUrl: address,
    staffHttpClient: client,
    ledgerBaseUrl: address,
    ledgerHttpClient: client,
    staffSessionRepository: tokens as Infrastructure['staffSessionRepository'],
    rowStore: new SqliteRowStore(),
  };
  const agenda = createAgendaModule(infrastructure);
  return { ...agenda, ...createCashModule(infrastructure, agenda) };
}

test('a day that was left open is charged and closed before the next one opens', async () => {
  const cash = cashOf(NORTE);
  const today = inDays(0);
  const gate = () => cash.checkCashGateUseCase.execute(NORTE, today, true);
  expect(await gate()).toEqual({ kind: 'clear' });
  const { date, visitId } = leaveDayOpen(server.world, companyWith(NORTE, server.world));
  expect(await gate()).toMatchObject({ kind: 'bill-pending', date });
  const open = () => cash.openCashRegisterUseCase.execute(NORTE, today, 50, uniqueId());
  await expect(open()).rejects.toMatchObject({ code: 'PRIOR_DAY_OPEN' });

  const heard: string[] = [];
  server.world.journal.listen((_companyId, { collection }) => heard.push(collection));
  const unbilled = async () =>
    (await cash.syncUnbilledVisitsUseCase.execute(NORTE)).find((visit) => visit.bookingGroupId === visitId);
  const visit = (await unbilled())!;
  const rows = buildChargeRows({
    bookings: visit.bookings,
    services: [],
    artistServices: () => [],
    artistName: () => 'Marta',
    chargedBookingIds: new Set(),
  });
  const status = await cash.getChargeStatusUseCase.execute(NORTE, visitId);
  const payments = defaultPayments(remainingToPay(status, rows));
  const request = { ...visit, rows, notes: new Map(), payments };
  const { notCompleted } = await cash.chargeVisitUseCase.execute(NORTE, request, status, 'charge');
  expect(notCompleted).toEqual([]);
  expect(new Set(heard)).toEqual(new Set(['ledger', 'unbilledVisits', 'bookings']));
  expect(await unbilled()).toBeUndefined();

  const step = await gate();
  if (step.kind !== 'close-prior') throw new Error(step.kind);
  await cash.closeRegisterDayUseCase.execute(NORTE, step.sessionId, 0, 'Falta', 'close');
  expect(await gate()).toEqual({ kind: 'open-today' });
  await open();
  expect(await gate()).toEqual({ kind: 'clear' });

  // The app opens the day by itself where nobody has to.
  const sur = cashOf('barberia-sur').checkCashGateUseCase;
  const surToday = todayAt(companyWith('barberia-sur', server.world));
  expect(await sur.execute('barberia-sur', surToday, false)).toEqual({ kind: 'clear' });
});

test('after a busy day all reports add up', async () => {
  server.world.books.set(NORTE, createBook());
  for (const artist of companyWith(NORTE, server.world).employees) {
    const own = artist.services.map(({ serviceId }) => [serviceId, { value: 50, type: 0 }]);
    Object.assign(artist, { commissionPercent: 40, commissions: Object.fromEntries(own) });
  }
  const luis = requestsOf('luis');
  const today = inDays(0);
  const [first, second, third] = [1, 6, 7].map(visitOfClient) as [string, string, string];
  const charge = (visitId: string, payments: [number, number][], price: number) =>
    luis(`POST ${GROUPS}/charge`, chargeOf(visitId, today, payments, price));
  const move = (path: string, amount: number, details = {}) =>
    luis(`POST transactions/${path}`, {
      date: today,
      amount,
      paymentMethod: 0,
      description: path,
      isThirdPartyFunds: false,
      ...details,
    });
  const artist = (employeeId: string, kind: number, amount: number, details = {}) =>
    move('employee-movements', amount, { employeeId, kind, addCutoff: kind === 1, ...details });
  const cancel = (path: string) => luis(`POST transactions/${path}`, { date: today });

  await luis('POST cash-register/open', { date: today, openingAmount: 100 });
  const split: [number, number][] = [
    [50.1, 0],
    [70.1, 1],
  ];
  expect(await charge(first, split, 60.1)).toMatchObject({ totalPaid: 120.2, remainingBalance: 0 });
  const messages = server.world.notifications.length;
  const selectedEventTriggerIds = server.world.messageTriggers.map(({ id }) => id);
  for (const { id } of server.world.bookings.filter(({ groupId }) => groupId === first)) {
    await luis(`PUT admin/bookings/${id}/complete`, {
      finalPrice: 60.1,
      description: null,
      selectedEventTriggerIds,
    });
  }
  // Each service sends its own.
  expect(server.world.notifications).toHaveLength(messages + 2);
  expect(await charge(second, [], 30)).toMatchObject({ totalPaid: 0, remainingBalance: 30 });
  await charge(third, [[45, 0]], 45);
  await cancel(`booking-groups/${third}/cancel-charge`);
  const { transactionId: mistake } = await move('expenses', 80);
  await cancel(`expenses/${mistake}/cancel`);
  await move('expenses', 20.05);
  await move('expenses', 30, { isThirdPartyFunds: true });
  await move('cash-injections', 15);
  await artist('marta', 1, 25);
  await artist('ines', 0, 10);
  await artist('ines', 2, 4, { paymentMethod: 1 });
  await artist('ines', 3, 6, { paymentMethod: null });

  const status = () => luis(`GET cash-register/status?date=${today}`);
  const { sessionId, currentExpectedAmount: expected } = await status();
  expect(expected).toBe(110.05);
  await luis(`POST cash-register/${sessionId}/close`, { countedAmount: 109, discrepancyNote: null });
  expect(await status()).toMatchObject({ isClosed: true, currentExpectedAmount: 109 });
  const { entries } = await luis(`GET cash-register/${sessionId}/detail`);
  expect(sumOf(entries, 'businessAmount')).toBe(83.1);

  const day = `from=${today}&to=${today}`;
  const report = await luis(`GET ${GROUPS}-report?${day}`);
  expect(report).toMatchObject({ serviceIncomeTotal: 120.2, total: 83.1 });
  expect(report.serviceIncome).toHaveLength(3);
  const lines = (party: string) => luis(`GET transactions/party-movements?${party}&${day}`);
  expect(sumOf((await lines('partyType=0')).changed, 'amount')).toBe(report.total);
  expect(await luis('GET transactions/balance?partyType=0')).toEqual({ balance: report.total });
  const stats = await luis(
    `GET transactions/business-dashboard-stats?weekFrom=${today}&weekTo=${today}&monthFrom=${today}&monthTo=${today}`,
  );
  expect(stats).toMatchObject({ monthlyBalance: report.total, averageTicket: 120.2 });
  // What was charged isn't the price; an artist's own commission is as it should be.
  const reductions = server.world.bookings.flatMap(({ groupId, price }) =>
    groupId === first ? price - 60.1 : groupId === second ? price - 30 : [],
  );
  expect(stats.mismatchTotal).toBeCloseTo(reductions.reduce((sum, amount) => sum + amount, 0));
  expect(sumOf(stats.employeeRanking, 'revenue')).toBe(report.serviceIncomeTotal);
  const revenue = await luis(`GET transactions/business-revenue-summary?date=${today}`);
  expect(revenue).toMatchObject({ today: 120.2, thisWeek: 120.2, thisMonth: 120.2, previousWeek: 0 });
  expect(await luis(`GET transactions/today-cash-breakdown?date=${today}`)).toEqual({
    cash: 50.1,
    card: 70.1,
    credit: 0,
    total: 120.2,
    adjustment: -1.05,
    netTotal: 119.15,
  });

  const balances = await luis('GET transactions/balances?partyType=1');
  for (const { partyId, balance } of balances) {
    expect(sumOf((await lines(`partyType=1&partyId=${partyId}`)).changed, 'amount')).toBe(balance);
  }
  // Half of the 150.20 that were charged, less 25 and 10 paid out, and 4 that came back.
  expect(sumOf(balances, 'balance')).toBe(44.1);
  const { changed: cutoffs } = await luis('GET transactions/employees/marta/cutoffs');
  expect(cutoffs).toMatchObject([{ date: today, remainingBalance: 35.1 }]);
  const { changed: debts } = await luis(`GET ${GROUPS}/pending/sync`);
  expect(debts).toMatchObject([{ bookingGroupId: second, remainingBalance: 30 }]);
  const { changed: statuses } = await luis(`GET ${GROUPS}/charge-status/sync?${day}`);
  expect(statuses).toContainEqual(expect.objectContaining({ bookingGroupId: third, chargedBookingIds: [] }));
});

test('what can’t be is refused with its reason, and a key is good for one request', async () => {
  const luis = requestsOf('luis');
  const today = inDays(0);
  const visitId = visitOfClient(7);
  const expense = { date: today, amount: 20, paymentMethod: 0, description: 'Té', isThirdPartyFunds: false };
  const book = server.world.books.get(NORTE)!;
  const { id: closed, date: yesterday } = book.registers.find(({ isOpen }) => !isOpen)!;
  const closing = { countedAmount: 0, discrepancyNote: null };
  const REFUSED: [name: string, body: object, code: string, status?: number][] = [
    ['cash-register/open', { date: yesterday, openingAmount: 0 }, 'NOT_TODAY'],
    ['cash-register/open', { date: today, openingAmount: 0 }, 'CASH_REGISTER_ALREADY_OPEN'],
    [`cash-register/${closed}/close`, closing, 'CASH_REGISTER_ALREADY_CLOSED'],
    ['transactions/expenses', { ...expense, date: inDays(2) }, 'FUTURE_DATE'],
    ['transactions/expenses', { ...expense, date: yesterday }, 'CASH_REGISTER_DAY_CLOSED'],
    ['transactions/expenses', { ...expense, date: inDays(-400) }, 'DAY_NOT_OPEN'],
    ['transactions/expenses', { ...expense, amount: 0 }, 'INVALID_REQUEST', 400],
    ['transactions/expenses/unknown/cancel', { date: today }, 'NOTHING_TO_CANCEL'],
    [`${GROUPS}/${visitId}/cancel-charge`, { date: today }, 'NOTHING_TO_CANCEL'],
    [`${GROUPS}/charge`, chargeOf(visitId, today, [[20, 0]], 30), 'INCOMPLETE_PAYMENT'],
    [`${GROUPS}/charge`, chargeOf(visitId, today, [[40, 0]], 30), 'OVERPAYMENT'],
  ];
  const count = book.entries.length;
  for (const [name, body, code, status = 409] of REFUSED) {
    expect([name, ...(await luis(`POST ${name}`, body, 'refused'))]).toEqual([name, status, code]);
  }
  expect(await requestsOf('marta')('POST transactions/expenses', expense)).toEqual([403, 'FORBIDDEN']);
  expect(book.entries).toHaveLength(count);

  const charge = chargeOf(visitId, today, [[30, 0]], 30);
  const charged = await luis(`POST ${GROUPS}/charge`, charge, 'refused');
  expect(await luis(`POST ${GROUPS}/charge`, charge, 'refused')).toEqual(charged);
  const reused = [409, 'IDEMPOTENCY_KEY_REUSED'];
  expect(await luis(`POST ${GROUPS}/charge`, chargeOf(visitId, today, [], 30), 'refused')).toEqual(reused);
  expect(await luis('POST transactions/expenses', expense, 'refused')).toEqual(reused);
  // What was charged before comes again with every charge.
  expect(await luis(`POST ${GROUPS}/charge`, charge)).toEqual([409, 'OVERPAYMENT']);
  expect(await luis(`POST ${GROUPS}/charge`, { ...charge, payments: [] })).toEqual(charged);
  book.registers.pop();
  expect(await luis('POST transactions/expenses', expense)).toEqual([409, 'CASH_REGISTER_CLOSED']);
});

test('a receipt opens by its link; a photo is kept, and other files aren’t', async () => {
  const luis = requestsOf('luis');
  const { transactionId, to } = server.world.books.get(NORTE)!.entries[0]!;
  server.world.clientNotes.set(`${NORTE}/${to.slice(7)}`, { name: '<b>Zoe</b>' });
  const receipt = { transactionId, partyType: 2, partyId: to.slice(7), kind: 1, date: inDays(0) };
  const { id } = await luis('POST receipts', receipt);
  const { path } = await luis(`POST receipts/${id}/link`);
  const page = await fetch(address + path);
  expect(page.headers.get('content-type')).toContain('text/html');
  expect(await page.text()).toContain('&#60;b&#62;Zoe');

  const { accessToken } = server.sessions.start('staff', { sub: 'luis', companyId: NORTE });
  const send = async (type: string, size = 10) => {
    const body = new FormData();
    body.append('file', new Blob([new Uint8Array(size)], { type }), 'photo');
    const headers = { Authorization: `Bearer ${accessToken}` };
    const answer = await fetch(`${address}/api/transactions/${transactionId}/attachment`, {
      method: 'POST',
      headers,
      body,
    });
    return answer.status;
  };
  const statuses = [
    await send('image/jpeg', 2_000_000),
    await send('text/html'),
    await send('image/png', 11_000_000),
  ];
  expect(statuses).toEqual([200, 415, 413]);
  expect(server.world.books.get(NORTE)!.attachments.get(transactionId)?.size).toBe(2_000_000);
});

function visitOfClient(nth: number): string {
  const isMeant = ({ personId, date }: Booking) => personId === `${NORTE}-${nth}` && date === inDays(0);
  return server.world.bookings.find(isMeant)!.groupId;
}

function sumOf<Field extends string>(rows: Record<Field, number>[], field: Field): number {
  return Math.round(rows.reduce((sum, row) => sum + row[field], 0) * 100) / 100;
}

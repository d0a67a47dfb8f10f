import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { Infrastructure } from '#/core/infrastructure';
import { type AgendaBooking, agendaWindow, bookingsOn, createAgendaModule } from '#/modules/agenda';
import {
  billingVisits,
  buildChargeRows,
  createCashModule,
  type PaymentLine,
  periodRange,
  VisitChangedError,
} from '#/modules/cash';
import { createFinanceModule } from '#/modules/finance';

import { companyWith } from './companies';
import { createBook } from './ledger/book';
import { leaveDayOpen } from './ledger/leave-day-open';
import { inDays } from './schedule';
import { createDemoServer, type DemoServer } from './server';
import type { Treatment } from './switches';

const NORTE = 'estudio-norte';
const TODAY = inDays(0);

let server: DemoServer;
let address: string;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
});
afterEach(() => server.close());

/** The agenda and the cash register on the device of somebody who works at Estudio Norte. */
function deviceOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  const tokens = { getValidAccessToken: async () => accessToken };
  const staffSessionRepository = tokens as Infrastructure['staffSessionRepository'];
  const client = new HttpClient(address, staffSessionRepository);
  const infrastructure = {
    apiBaseUrl: address,
    ledgerBaseUrl: address,
    staffSessionRepository,
    staffHttpClient: client,
    ledgerHttpClient: client,
    rowStore: new SqliteRowStore(),
  };
  const agenda = createAgendaModule(infrastructure);
  const finance = createFinanceModule(infrastructure);
  return { agenda, finance, cash: createCashModule(infrastructure, agenda) };
}

const bookingsSeenBy = ({ agenda }: ReturnType<typeof deviceOf>) =>
  agenda.syncAgendaBookingsUseCase.execute({ companyId: NORTE, scope: 'company' }, agendaWindow(TODAY));

/** What charging a visit on a day of the register asks. */
function chargeOf(bookings: readonly AgendaBooking[], date: string, chargedIds: string[] = []) {
  const { bookingGroupId, clientId, clientName } = bookings[0]!;
  const rows = buildChargeRows({
    bookings,
    services: [],
    artistServices: () => [],
    artistName: () => '',
    chargedBookingIds: new Set(chargedIds),
  });
  const amount = rows.reduce((sum, { chargedAmount }) => sum + chargedAmount, 0);
  const inCash: PaymentLine[] = [{ method: 'cash', amount }];
  return { bookingGroupId, date, clientId, clientName, rows, notes: new Map(), payments: inCash };
}

test('the gate leads from a day that was left open to today’s register', async () => {
  const { date, visitId } = leaveDayOpen(server.world, companyWith(NORTE, server.world));
  const device = deviceOf('luis');
  const { cash } = device;
  const check = () => cash.checkCashGateUseCase.execute(NORTE, TODAY, true);
  const month = date.slice(0, 7);

  /** As the device knows it. */
  const visit = async () => {
    const day = bookingsOn(await bookingsSeenBy(device), date);
    const statuses = await cash.getLocalChargeStatusesUseCase.execute(NORTE, month);
    const statusOf = (id: string) => statuses?.find(({ bookingGroupId }) => bookingGroupId === id);
    return billingVisits(day, date, statusOf).find(({ bookingGroupId }) => bookingGroupId === visitId)!;
  };
  const charge = async (key: string, changes: { payments?: PaymentLine[] } = {}) => {
    const status = await cash.getChargeStatusUseCase.execute(NORTE, visitId);
    const request = chargeOf((await visit()).bookings, date, status.chargedBookingIds);
    return cash.chargeVisitUseCase.execute(NORTE, { ...request, ...changes }, status, key);
  };

  expect(await check()).toMatchObject({ kind: 'bill-pending', date });
  expect(await charge('first', { payments: [] })).toMatchObject({
    result: { totalPaid: 0 },
    notCompleted: [],
  });
  const { state, bookings } = await visit();
  expect(state).toBe('pending');
  expect(new Set(bookings.map(({ status }) => status))).toEqual(new Set(['completed']));
  // What is owed doesn't hold the day up.
  expect(await check()).toMatchObject({ kind: 'close-prior', date });
  await charge('second');
  await cash.syncChargeStatusesUseCase.execute(NORTE, month);
  expect(await visit()).toMatchObject({ state: 'paid' });
  const step = await check();
  if (step.kind !== 'close-prior') throw new Error(step.kind);
  const { sessionId } = step;
  const { day, entries } = await cash.getRegisterDayUseCase.execute(NORTE, date, sessionId);
  expect(entries.length).toBeGreaterThan(0);
  const counted = day.currentExpectedAmount!;
  await cash.closeRegisterDayUseCase.execute(NORTE, sessionId, counted, null, 'close');
  expect(await check()).toEqual({ kind: 'open-today' });
  await cash.openCashRegisterUseCase.execute(NORTE, TODAY, 50, 'open');
  expect(await check()).toEqual({ kind: 'clear' });
});

type Press = <Result>(write: () => Promise<Result>) => Promise<Result>;
const once: Press = (write) => write();
const twice: Press = async (write) => (await Promise.all([write(), write()]))[0]!;
const againOnceRefused: Press = async (write) => {
  await expect(write()).rejects.toThrow();
  return write();
};

test.each<[string, Treatment, Press]>([
  ['pressed twice', {}, twice],
  ['refused and tried again', { status: 409 }, againOnceRefused],
  ['done, but the answer is lost', { isLost: true }, once],
  ['not done at first, since the ledger is down', { status: 503 }, once],
])('money is booked once when a write is %s', async (_case, treatment, press) => {
  const book = createBook();
  server.world.books.set(NORTE, book);
  const device = deviceOf('luis');
  const { cash } = device;
  const past = (await bookingsSeenBy(device)).filter(
    ({ date, status }) => date < TODAY && status === 'completed',
  );
  const [first, second] = [...new Set(past.map(({ bookingGroupId }) => bookingGroupId))].map((id) =>
    chargeOf(
      past.filter(({ bookingGroupId }) => bookingGroupId === id),
      TODAY,
    ),
  );

  let keyCount = 0;
  /** These don't need each other. The first answer to each is the one that goes wrong. */
  const writeAll = async <Result>(...writes: ((key: string) => Promise<Result>)[]) => {
    server.when('POST /api/*', { ...treatment, times: writes.length });
    return Promise.all(
      writes.map((write) => {
        const key = `key ${++keyCount}`;
        return press(() => write(key));
      }),
    );
  };
  const charge = (request: ReturnType<typeof chargeOf>) => (key: string) =>
    cash.chargeVisitUseCase.execute(NORTE, request, null, key).catch((error) => {
      // The other press may have charged it before this one looked.
      if (!(error instanceof VisitChangedError)) throw error;
    });
  const move = (kind: 'expense' | 'income') => (key: string) => {
    const movement = { date: TODAY, amount: 20, paymentMethod: 'cash', description: kind } as const;
    return cash.addCashMovementUseCase.execute(NORTE, { ...movement, kind, thirdPartyFunds: false }, key);
  };

  await writeAll((key) => cash.openCashRegisterUseCase.execute(NORTE, TODAY, 100, key));
  await writeAll(charge(first!), charge(second!));
  const [expenseId] = await writeAll(move('expense'), move('income'));
  await writeAll(
    (key) => cash.cancelChargeUseCase.execute(NORTE, first!.bookingGroupId, TODAY, key),
    (key) => cash.cancelCashMovementUseCase.execute(NORTE, 'expense', expenseId!, TODAY, key),
  );
  const { day } = await cash.getRegisterDayUseCase.execute(NORTE, TODAY, null);
  const { amount: paid } = second!.payments[0]!;
  expect(day).toMatchObject({ openingAmount: 100, currentExpectedAmount: 100 + paid! + 20 });
  expect(book.entries.filter(({ type }) => type === 'expense' || type === 'cashInjection')).toHaveLength(3);
  const { sessionId } = day;
  await writeAll((key) => cash.closeRegisterDayUseCase.execute(NORTE, sessionId!, 100, null, key));
  await writeAll((key) => cash.reopenCashRegisterUseCase.execute(NORTE, sessionId!, key));
  expect(book.registers).toMatchObject([{ isOpen: true }]);
});

test('the figures, the book and an artist’s account tell the same of the month', async () => {
  const { cash, finance } = deviceOf('luis');
  const loan = { date: TODAY, amount: 20.05, description: 'Préstamo', kind: 'loan' } as const;
  const toMarta = { employeeId: 'marta', employeeName: 'Marta', paymentMethod: null, addCutoff: false };
  const account = () => cash.syncArtistAccountUseCase.execute(NORTE, 'marta', TODAY, TODAY.slice(0, 7));
  const { balance: before } = await account();
  await cash.registerEmployeeMovementUseCase.execute(NORTE, { ...loan, ...toMarta }, null, 'loan');
  const { balance, movements } = await account();
  expect(balance).toBeCloseTo(before! - loan.amount);
  expect(movements[0]).toMatchObject({ type: 'loan', description: 'Préstamo' });

  const { from, to } = periodRange('month', TODAY);
  const figures = await finance.syncBusinessFinanceUseCase.execute(NORTE, TODAY);
  expect(figures.balances?.find(({ partyId }) => partyId === 'marta')?.balance).toBe(balance);
  const { total } = await cash.syncMovementsReportUseCase.execute(NORTE, from, to);
  expect(figures.stats?.monthlyBalance).toBe(total);
  const lines = await cash.syncBusinessLinesUseCase.execute(NORTE, 'month', from, to);
  expect(lines.reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(total);
});

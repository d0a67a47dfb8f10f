import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { Infrastructure } from '#/core/infrastructure';
import { agendaWindow, bookingsOn, createAgendaModule } from '#/modules/agenda';
import { billingVisits, buildChargeRows, createCashModule, type PaymentLine } from '#/modules/cash';

import { companyWith } from './companies';
import { leaveDayOpen } from './ledger/leave-day-open';
import { inDays } from './schedule';
import { createDemoServer, type DemoServer } from './server';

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
    ...{ apiBaseUrl: address, ledgerBaseUrl: address, staffSessionRepository },
    ...{ staffHttpClient: client, ledgerHttpClient: client, rowStore: new SqliteRowStore() },
  };
  const agenda = createAgendaModule(infrastructure);
  return { agenda, cash: createCashModule(infrastructure, agenda) };
}

test('the gate leads from a day that was left open to today’s register', async () => {
  const { date, visitId } = leaveDayOpen(server.world, companyWith(NORTE, server.world));
  const { agenda, cash } = deviceOf('luis');
  const check = () => cash.checkCashGateUseCase.execute(NORTE, TODAY, true);
  const month = date.slice(0, 7);

  /** The day's visits as the device knows them. */
  const visit = async () => {
    const owner = { companyId: NORTE, scope: 'company' } as const;
    const bookings = await agenda.syncAgendaBookingsUseCase.execute(owner, agendaWindow(TODAY));
    const statuses = await cash.getLocalChargeStatusesUseCase.execute(NORTE, month);
    return billingVisits(bookingsOn(bookings, date), date, (id) =>
      statuses.find(({ bookingGroupId }) => bookingGroupId === id),
    ).find(({ bookingGroupId }) => bookingGroupId === visitId)!;
  };
  const charge = async (key: string, pay: (due: number) => PaymentLine[]) => {
    const { bookings, clientId, clientName } = await visit();
    const status = await cash.getChargeStatusUseCase.execute(NORTE, visitId);
    const rows = buildChargeRows({
      ...{ bookings, services: [], artistServices: () => [], artistName: () => '' },
      chargedBookingIds: new Set(status.chargedBookingIds),
    });
    const due = rows.reduce((sum, { chargedAmount }) => sum + chargedAmount, 0);
    const request = { bookingGroupId: visitId, date, clientId, clientName, rows, notes: new Map() };
    return cash.chargeVisitUseCase.execute(NORTE, { ...request, payments: pay(due) }, status, [], key);
  };

  expect(await check()).toMatchObject({ kind: 'bill-pending', date });
  expect(await charge('first', () => [])).toMatchObject({ result: { totalPaid: 0 }, notCompleted: [] });
  expect(await visit()).toMatchObject({ state: 'pending', bookings: [{ status: 'completed' }] });
  // What is owed doesn't hold the day up.
  expect(await check()).toMatchObject({ kind: 'close-prior', date });
  await charge('second', (amount) => [{ method: 'cash', amount }]);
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

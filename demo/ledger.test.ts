import { companyWith } from './companies';
import { leaveDayOpen } from './ledger/leave-day-open';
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
        ...{ Authorization: `Bearer ${accessToken}`, 'Idempotency-Key': key },
        'Content-Type': 'application/json',
      },
      body: JSON.stringify(body),
    });
    const text = await answer.text();
    const content = text ? JSON.parse(text) : {};
    return answer.ok ? content : [answer.status, content.error?.code];
  };
}

/** What charging a visit asks: each booking at its price, or at another one. */
function chargeOf(
  visitId: string,
  date: string,
  payments: [amount: number, method: number][],
  price?: number,
) {
  const visit = server.world.bookings.filter(({ groupId }) => groupId === visitId);
  return {
    ...{ bookingGroupId: visitId, date, clientId: visit[0]!.personId, clientName: '' },
    events: visit.map((booking) => ({
      ...{ bookingId: booking.id, employeeId: booking.employeeId, employeeName: booking.employeeId },
      ...{ serviceShortCode: 'CO', description: 'Corte', serviceTime: booking.startTime },
      ...{ chargedAmount: price ?? booking.price, registeredValue: booking.price },
      ...{ commissionType: 0, commissionValue: 50, commissionNote: null },
    })),
    payments: payments.map(([amount, method]) => ({ amount, method })),
  };
}

test('a day that was left open is charged and closed before the next one opens', async () => {
  const luis = requestsOf('luis');
  const today = inDays(0);
  const { date, visitId } = leaveDayOpen(server.world, companyWith(NORTE, server.world));
  const pending = await luis(`GET cash-register/pending?today=${today}`);
  expect(pending).toMatchObject({ hasUnclosed: true, date });
  const open = () => luis('POST cash-register/open', { date: today, openingAmount: 50 });
  expect(await open()).toEqual([409, 'PRIOR_DAY_OPEN']);
  const unbilled = async () => {
    const { changed } = await luis('POST admin/billing/unbilled/sync', {});
    return changed.filter((visit: { date: string }) => visit.date === date);
  };
  expect(await unbilled()).toMatchObject([{ bookingGroupId: visitId, bookings: [{ status: 1 }] }]);

  const group = `transactions/booking-groups`;
  const uncharged = { transactionId: null, totalCharged: 0, remainingBalance: 0, chargedBookingIds: [] };
  expect(await luis(`GET ${group}/${visitId}/charge-status`)).toMatchObject(uncharged);
  const expected = async () =>
    (await luis(`GET cash-register/status?date=${date}`)).currentExpectedAmount as number;
  const before = await expected();
  await luis(`POST ${group}/charge`, chargeOf(visitId, date, [[70.25, 0]], 70.25));
  expect(await unbilled()).toEqual([]);
  expect(await expected()).toBe(before + 70.25);
  const closing = { countedAmount: before, discrepancyNote: 'Falta' };
  await luis(`POST cash-register/${pending.sessionId}/close`, closing);
  expect(await expected()).toBe(before);
  await open();
  expect(await luis(`GET cash-register/status?date=${today}`)).toMatchObject({
    ...{ isOpen: true, isClosed: false, openingAmount: 50, currentExpectedAmount: 50 },
  });
});

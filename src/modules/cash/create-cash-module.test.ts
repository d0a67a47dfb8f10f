import { ZodError } from 'zod';

import { bumpLocalDataGeneration, PersonLeftError } from '#/core/data-generation';
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import type { DateRange } from '#/core/sync/date-range';
import { type AgendaBooking, type AgendaWindow, agendaWindow } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';
import { loopbackServer } from '#/testing/loopback-server';

import { applyRowEdit, buildChargeRows, withMessages } from './charges/charge-rows';
import { createCashModule } from './create-cash-module';

const server = loopbackServer();
const ledger = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const clientOf = ({ url }: typeof server) => new HttpClient(url, { getValidAccessToken: async () => token });
const TODAY = '2026-03-02';
const YESTERDAY = '2026-02-28';

/** What the agenda holds. */
const agenda = {
  bookings: [] as AgendaBooking[],
  mayRead: true,
  /** In what it tells of each booking but the first one. */
  otherProblem: null as Error | null,
  problem: null as Error | null,
};
const inSalon = () =>
  createCashModule(
    {
      staffHttpClient: clientOf(server),
      ledgerHttpClient: clientOf(ledger),
      rowStore: new SqliteRowStore(),
      ledgerBaseUrl: ledger.url,
    },
    {
      syncAgendaBookingsUseCase: {
        execute: async (_owner: unknown, window: AgendaWindow, dates: DateRange) => {
          if (!agenda.mayRead) throw new HttpError(403, null, '');
          // Another window would make the agenda fetch months again.
          expect(window).toEqual(agendaWindow(TODAY));
          return agenda.bookings.filter(({ date }) => dates.from <= date && date <= dates.to);
        },
      },
      getBookingDetailUseCase: {
        execute: async (_companyId: string, id: string) => {
          if (agenda.problem) throw agenda.problem;
          const booking = agenda.bookings.find((row) => row.id === id);
          if (!booking) throw new HttpError(404, null, '');
          if (agenda.otherProblem && booking !== agenda.bookings[0]) throw agenda.otherProblem;
          const others = agenda.bookings.filter((row) => row !== booking);
          return { date: booking.date, services: [booking, ...others] };
        },
      },
      setLocalBookingUseCase: { execute: async () => {} },
    } as never,
  );
type Cash = ReturnType<typeof inSalon>;

const sent = ({ requests }: typeof server, method: string) =>
  requests
    .filter((request) => request.method === method)
    .map(({ url, body }) => [url, body && JSON.parse(body)] as const);
const keys = () => ledger.requests.flatMap(({ headers }) => headers['idempotency-key'] ?? []);
const status = (bookingGroupId: string, totalCharged: number, ...chargedBookingIds: string[]) => ({
  bookingGroupId,
  transactionId: 't',
  totalCharged,
  totalPaid: 0,
  remainingBalance: totalCharged,
  chargedBookingIds,
});

beforeEach(() => {
  agenda.bookings = [];
  agenda.mayRead = true;
  agenda.problem = null;
  agenda.otherProblem = null;
  return new SqliteRowStore().clearOthers('', '');
});

describe('the gate', () => {
  const noDay = {
    isOpen: false,
    isClosed: false,
    sessionId: null as string | null,
    openingAmount: null as number | null,
    currentExpectedAmount: null as number | null,
  };
  const openDay = { ...noDay, isOpen: true, sessionId: 's0', openingAmount: 0, currentExpectedAmount: 0 };
  const closedDay = { ...noDay, isClosed: true, sessionId: 's1' };

  /** A register that keeps its days as a ledger does. */
  function keepRegister(yesterday: typeof noDay, today: typeof noDay, { total = 0, isStuck = false } = {}) {
    const days = new Map([
      [YESTERDAY, yesterday],
      [TODAY, today],
    ]);
    ledger.answer = ({ method, url, body }) => {
      const [, action] = /([a-z-]+)(\?|$)/.exec(url) ?? [];
      if (method === 'POST' && !isStuck) {
        if (action === 'close') days.set(YESTERDAY, { ...yesterday, isOpen: false, isClosed: true });
        else days.set(body ? JSON.parse(body).date : TODAY, openDay);
      }
      if (action === 'pending') {
        const hasUnclosed = days.get(YESTERDAY)!.isOpen;
        return { body: { hasUnclosed, ...(hasUnclosed ? { sessionId: 's0', date: YESTERDAY } : noPrior) } };
      }
      if (action === 'status') return { body: days.get(new URL(url, ledger.url).searchParams.get('date')!) };
      if (action === 'today-cash-breakdown') return { body: { total } };
      // The month of the visit, not of today.
      const isTheirMonth = url.includes('from=2026-02-01');
      return { body: { changed: isTheirMonth ? [status('visit', 50, 'charged')] : [], syncedAt: 't1' } };
    };
  }
  const noPrior = { sessionId: null, date: null };

  test('closes an empty yesterday and opens today by itself when the company asks for no register', async () => {
    keepRegister(openDay, noDay);
    const cash = inSalon();
    expect(await cash.checkCashGateUseCase.execute('salon', TODAY, false)).toEqual({ kind: 'clear' });
    expect(sent(ledger, 'POST')).toEqual([
      ['/api/cash-register/s0/close', { countedAmount: 0, discrepancyNote: null }],
      ['/api/cash-register/open', { date: TODAY, openingAmount: 0 }],
    ]);
    expect(new Set(keys()).size).toBe(2);
    expect(ledger.requests.filter(({ url }) => url.includes('pending'))).toHaveLength(3);
    expect(await inSalon().getLocalCashGateUseCase.execute('salon')).toEqual({
      date: TODAY,
      step: { kind: 'clear' },
    });
  });

  const closePrior = { kind: 'close-prior', sessionId: 's0', date: YESTERDAY };
  test.each([
    ['cash is left of yesterday', false, { ...openDay, currentExpectedAmount: 20 }, noDay, 0, closePrior],
    ['yesterday took money', false, openDay, noDay, 20, closePrior],
    ['a register is required', true, openDay, noDay, 0, closePrior],
    [
      'today was closed',
      true,
      noDay,
      { ...closedDay, isOpen: true },
      0,
      { kind: 'reopen-today', sessionId: 's1' },
    ],
    ['today is not open', true, noDay, { ...closedDay, sessionId: null }, 0, { kind: 'open-today' }],
  ])('asks people when %s', async (_case, isRequired, yesterday, today, total, step) => {
    keepRegister(yesterday, today, { total });
    expect(await inSalon().checkCashGateUseCase.execute('salon', TODAY, isRequired)).toEqual(step);
    expect(sent(ledger, 'POST')).toEqual([]);
  });

  test('names the bookings of yesterday that no charge covers, to those who may see them', async () => {
    keepRegister(openDay, noDay);
    const yesterdays = { date: YESTERDAY, bookingGroupId: 'visit' };
    agenda.bookings = [
      agendaBooking('charged', '10:00-11:00', yesterdays),
      agendaBooking('added', '11:00-12:00', yesterdays),
      agendaBooking('missed', '12:00-13:00', { ...yesterdays, status: 'no-show' }),
      agendaBooking('today', '12:00-13:00', { date: TODAY }),
    ];
    const check = () => inSalon().checkCashGateUseCase.execute('salon', TODAY, false);
    expect(await check()).toEqual({ kind: 'bill-pending', date: YESTERDAY, count: 1 });
    agenda.mayRead = false;
    expect(await check()).toEqual({ kind: 'clear' });
  });

  test('gives up on a register that stays as it is, and keeps nothing', async () => {
    keepRegister(noDay, closedDay, { isStuck: true });
    const cash = inSalon();
    await expect(cash.checkCashGateUseCase.execute('salon', TODAY, false)).rejects.toThrow('did not settle');
    expect(new Set(keys()).size).toBe(3);
    expect(ledger.requests.filter(({ url }) => url.includes('pending'))).toHaveLength(3);
    expect(await cash.getLocalCashGateUseCase.execute('salon')).toBeNull();
  });
});

describe('a charge', () => {
  const visit = { bookingGroupId: 'visit', date: TODAY, clientId: 'client', clientName: 'Client' };
  const requestOf = (...payments: number[]) => ({
    ...visit,
    rows: buildChargeRows({
      bookings: agenda.bookings,
      services: [],
      artistServices: () => [],
      artistName: () => 'Ana',
      chargedBookingIds: new Set(),
    }),
    notes: new Map([['b', 'note']]),
    payments: payments.map((amount) => ({ method: 'card' as const, amount })),
  });
  beforeEach(() => {
    agenda.bookings = ['a', 'b', 'c'].map((id) =>
      agendaBooking(id, '10:00-11:00', { bookingGroupId: 'visit', description: id === 'a' ? null : id }),
    );
    ledger.answer = () => ({
      body: { transactionId: 't', totalCharged: 90, totalPaid: 90, remainingBalance: 0 },
    });
  });

  test('stands when bookings can’t be completed, which it names', async () => {
    server.answer = ({ url }) => {
      if (url.includes('/a/')) return {};
      // The answer for c is lost on its way.
      if (url.includes('/c/'))
        agenda.bookings = agenda.bookings.map((row) => ({ ...row, status: 'completed' }));
      return { status: url.includes('/c/') ? 502 : 409, body: { code: 'NO' } };
    };
    const cash = inSalon();
    const message = { id: 'm', serviceId: 'cut', templateName: 'M', defaultSelect: true };
    const request = { ...requestOf(90), rows: withMessages(requestOf().rows, [message]) };
    const outcome = await cash.chargeVisitUseCase.execute('salon', request, null, 'key');
    const notCompleted = [{ bookingId: 'b', isRefused: false }];
    expect(outcome).toMatchObject({ result: { totalPaid: 90 }, notCompleted });

    const [[url, body] = []] = sent(ledger, 'POST');
    expect(url).toBe('/api/transactions/booking-groups/charge');
    expect(body).toMatchObject({ ...visit, payments: [{ amount: 90, method: 1 }] });
    expect(body.events[1]).toEqual({
      bookingId: 'b',
      employeeId: 'ana',
      employeeName: 'Ana',
      serviceShortCode: '—',
      chargedAmount: 30,
      commissionType: 0,
      commissionValue: 0,
      description: 'b',
      serviceTime: '10:00',
      commissionNote: 'note',
      registeredValue: 30,
    });
    expect(keys()).toEqual(['key']);
    // They are of the same service: the client gets its message once.
    expect(sent(server, 'PUT').map(([, completion]) => completion)).toEqual([
      { finalPrice: 30, description: null, selectedEventTriggerIds: ['m'] },
      { finalPrice: 30, description: 'b', selectedEventTriggerIds: [] },
      { finalPrice: 30, description: 'c', selectedEventTriggerIds: [] },
    ]);
  });

  test('leaves the bookings their newest notes, but for what was typed', async () => {
    const notes = () => sent(server, 'PUT').map(([, { description }]) => description);
    const request = requestOf(90);
    request.rows = request.rows.map((row) =>
      applyRowEdit(
        row,
        { amount: '30', description: row.bookingId === 'c' ? 'typed' : row.description },
        'dot_thousands',
      ),
    );
    agenda.bookings = agenda.bookings.map((booking) => ({ ...booking, description: `new ${booking.id}` }));
    server.answer = () => ({});
    await inSalon().chargeVisitUseCase.execute('salon', request, null, 'key');
    expect(notes()).toEqual(['new a', 'new b', 'typed']);

    server.requests = [];
    agenda.problem = new HttpError(503, null, '');
    await inSalon().chargeVisitUseCase.execute('salon', request, null, 'key');
    expect(notes()).toEqual([null, 'b', 'typed']);
  });

  test('is refused while a service of the visit can’t be read', async () => {
    agenda.problem = new ZodError([]);
    const charging = inSalon().chargeVisitUseCase.execute('salon', requestOf(90), null, 'key');
    await expect(charging).rejects.toMatchObject({ name: 'UnreadableVisitError' });
    expect(sent(ledger, 'POST')).toEqual([]);

    // The first booking tells of all services.
    agenda.problem = null;
    agenda.otherProblem = new ZodError([]);
    server.answer = () => ({});
    const again = inSalon().chargeVisitUseCase.execute('salon', requestOf(90), null, 'key');
    await expect(again).resolves.toMatchObject({ notCompleted: [] });
  });

  test.each<[string, Partial<AgendaBooking>]>([
    ['costs something else', { price: 40 }],
    ['is another one', { serviceId: 'color' }],
    ['is done by somebody else', { employeeId: 'eva' }],
    ['was cancelled', { status: 'cancelled' }],
    ['was moved to another day', { date: YESTERDAY }],
    ['was deleted', { id: 'other' }],
  ])('is refused when one of its services %s by now', async (_, change) => {
    const request = requestOf(90);
    agenda.bookings = agenda.bookings.map((row) => (row.id === 'b' ? { ...row, ...change } : row));
    const charging = inSalon().chargeVisitUseCase.execute('salon', request, null, 'key');
    await expect(charging).rejects.toMatchObject({ name: 'VisitChangedError' });
    expect(sent(ledger, 'POST')).toEqual([]);
  });

  test('leaves out no service that has joined the visit on its day', async () => {
    const request = requestOf(90);
    server.answer = () => ({});
    const charge = (date: string) => {
      agenda.bookings.push(agendaBooking(date, '12:00-13:00', { bookingGroupId: 'visit', date }));
      return inSalon().chargeVisitUseCase.execute('salon', request, null, 'key');
    };
    await expect(charge(YESTERDAY)).resolves.toMatchObject({ notCompleted: [] });
    await expect(charge(agenda.bookings[0]!.date)).rejects.toMatchObject({ name: 'VisitChangedError' });
  });

  test('goes on when the agenda rounds the price of a service in one of its answers', async () => {
    const request = requestOf(90);
    agenda.bookings = agenda.bookings.map((row) => ({ ...row, price: 29.75 }));
    server.answer = () => ({});
    const charging = inSalon().chargeVisitUseCase.execute('salon', request, null, 'key');
    await expect(charging).resolves.toMatchObject({ notCompleted: [] });
  });

  test('is refused by the ledger when the service that tells of the others was deleted', async () => {
    agenda.problem = new HttpError(404, null, '');
    ledger.answer = () => ({ status: 404 });
    const charging = inSalon().chargeVisitUseCase.execute('salon', requestOf(90), null, 'key');
    await expect(charging).rejects.toMatchObject({ name: 'VisitChangedError' });
  });

  test('shows on the device until the ledger tells of it', async () => {
    server.answer = () => ({});
    const cash = inSalon();
    const month = ['salon', '2026-03'] as const;
    const charged = ledger.answer;
    // Before the month was read, a visit that isn't there may be paid.
    expect(await cash.getLocalChargeStatusesUseCase.execute(...month)).toBeNull();
    ledger.answer = () => ({ body: { changed: [], syncedAt: 't0' } });
    await cash.syncChargeStatusesUseCase.execute(...month);
    ledger.answer = charged;
    await cash.chargeVisitUseCase.execute('salon', requestOf(), null, 'key');
    expect(await cash.getLocalChargeStatusesUseCase.execute(...month)).toMatchObject([
      { bookingGroupId: 'visit', totalCharged: 90, chargedBookingIds: ['a', 'b', 'c'] },
    ]);
    ledger.requests = [];
    ledger.answer = () => ({ body: { changed: [status('visit', 80, 'a')], syncedAt: 't1' } });
    expect(await cash.syncChargeStatusesUseCase.execute(...month)).toEqual([status('visit', 80, 'a')]);
    // A status that is left out would have its visit charged again.
    ledger.answer = () => ({
      body: { changed: [{ ...status('visit', 90, 'a'), totalPaid: null }], syncedAt: 't2' },
    });
    await expect(cash.syncChargeStatusesUseCase.execute(...month)).rejects.toThrow('totalPaid');
    expect(await cash.getLocalChargeStatusesUseCase.execute(...month)).toEqual([status('visit', 80, 'a')]);
    const path = '/api/transactions/booking-groups/charge-status/sync?from=2026-03-01&to=2026-03-31';
    expect(ledger.requests.map(({ url }) => url)).toEqual([`${path}&since=t0`, `${path}&since=t1`]);
  });

  test('leaves alone what a sync has brought since it was sent', async () => {
    server.answer = () => ({});
    const cash = inSalon();
    const month = ['salon', '2026-03'] as const;
    const charged = ledger.answer;
    ledger.answer = async (request) => {
      if (request.method === 'GET') return { body: { changed: [status('visit', 0)], syncedAt: 't1' } };
      // A colleague cancels it before its answer comes.
      await cash.syncChargeStatusesUseCase.execute(...month);
      return charged(request);
    };
    await cash.chargeVisitUseCase.execute('salon', requestOf(90), null, 'key');
    expect(await cash.getLocalChargeStatusesUseCase.execute(...month)).toEqual([status('visit', 0)]);
  });

  test.each([
    ['empty', () => ({ ...requestOf(), rows: [] })],
    [
      'amount',
      () => ({ ...requestOf(), rows: requestOf().rows.map((row) => ({ ...row, commissionValue: NaN })) }),
    ],
    ['payment', () => requestOf(89.99)],
    ['payment', () => requestOf(90, 0.01)],
  ])('is refused for its %s before anything is sent', async (reason, request) => {
    const charging = inSalon().chargeVisitUseCase.execute('salon', request(), null, 'key');
    await expect(charging).rejects.toMatchObject({ name: 'InvalidChargeError', reason });
    expect(ledger.requests).toEqual([]);
  });

  test('completes no booking again that may be completed, since the client would get the messages twice', async () => {
    server.answer = () => ({ status: 502 });
    agenda.problem = new HttpError(503, null, '');
    const { rows } = requestOf();
    const complete = () => inSalon().completeBookingsUseCase.execute('salon', rows);
    expect(await complete()).toHaveLength(3);
    agenda.problem = null;
    agenda.bookings = agenda.bookings.map((row) => ({ ...row, status: 'completed' }));
    expect(await complete()).toEqual([]);
    expect(sent(server, 'PUT')).toHaveLength(3);
  });

  test('of what a colleague has charged completes only what they have left open', async () => {
    server.answer = () => ({});
    const rows = requestOf().rows.map((row) => ({ ...row, alreadyCharged: true }));
    agenda.bookings = agenda.bookings.map((row) => (row.id === 'b' ? row : { ...row, status: 'completed' }));
    const owed = status('visit', 90, 'a', 'b', 'c');
    const pay = () => inSalon().chargeVisitUseCase.execute('salon', { ...requestOf(90), rows }, owed, 'key');
    await pay();
    const left = [['/api/admin/bookings/b/complete', expect.anything()]];
    expect(sent(server, 'PUT')).toEqual(left);
    // What they have left open can't be told.
    agenda.problem = new HttpError(503, null, '');
    expect((await pay()).notCompleted).toHaveLength(3);
    expect(sent(server, 'PUT')).toEqual(left);
  });

  test('is refused when a colleague has charged the visit, but not when an earlier try may have', async () => {
    const charged = ledger.answer;
    server.answer = () => ({});
    const charge = (key: string) => inSalon().chargeVisitUseCase.execute('salon', requestOf(90), null, key);
    ledger.answer = () => ({ status: 502 });
    await expect(charge('lost')).rejects.toThrow(UnknownOutcomeError);
    ledger.answer = (request) =>
      request.method === 'GET' ? { body: status('visit', 90, 'a', 'b', 'c') } : charged(request);
    await expect(charge('new')).rejects.toMatchObject({ name: 'VisitChangedError' });
    await expect(charge('lost')).resolves.toMatchObject({ notCompleted: [] });
    expect(keys()).not.toContain('new');
  }, 10_000);

  test('or a counted closing isn’t sent once somebody else has signed in while the ledger was asked', async () => {
    ledger.answer = () => {
      bumpLocalDataGeneration();
      return { status: 503 };
    };
    const { chargeVisitUseCase, closeRegisterDayUseCase } = inSalon();
    for (const write of [
      () => chargeVisitUseCase.execute('salon', requestOf(90), null, 'key'),
      () => closeRegisterDayUseCase.execute('salon', 's', 95, '', 'key', { date: TODAY, amount: 95 }),
    ]) {
      await expect(write()).rejects.toThrow(PersonLeftError);
    }
    expect(sent(ledger, 'POST')).toEqual([]);
  });
});

test.each<[string, unknown, (cash: Cash) => Promise<unknown>]>([
  [
    '/api/cash-register/open',
    { date: TODAY, openingAmount: 0 },
    (cash) => cash.openCashRegisterUseCase.execute('salon', TODAY, 0, 'key'),
  ],
  [
    '/api/cash-register/a%2Fb/close',
    { countedAmount: 95, discrepancyNote: null },
    (cash) => cash.closeRegisterDayUseCase.execute('salon', 'a/b', 95, '   ', 'key'),
  ],
  [
    '/api/cash-register/s/close',
    { countedAmount: 95, discrepancyNote: 'x'.repeat(500) },
    (cash) => cash.closeRegisterDayUseCase.execute('salon', 's', 95, 'x'.repeat(600), 'key'),
  ],
  ['/api/cash-register/s/reopen', '', (cash) => cash.reopenCashRegisterUseCase.execute('salon', 's', 'key')],
  [
    '/api/transactions/booking-groups/visit/cancel-charge',
    { date: TODAY },
    (cash) => cash.cancelChargeUseCase.execute('salon', 'visit', TODAY, 'key'),
  ],
])('POST %s carries its key, also when its answer was lost', async (url, body, write) => {
  ledger.answer = () => ({ status: ledger.requests.length === 1 ? 502 : 204 });
  await write(inSalon());
  expect(sent(ledger, 'POST')).toEqual([
    [url, body],
    [url, body],
  ]);
  expect(keys()).toEqual(['key', 'key']);
});

test.each([-0.01, NaN])('the register is neither opened nor closed with %d', async (amount) => {
  const cash = inSalon();
  for (const write of [
    cash.openCashRegisterUseCase.execute('salon', TODAY, amount, 'key'),
    cash.closeRegisterDayUseCase.execute('salon', 's', amount, null, 'key'),
  ]) {
    await expect(write).rejects.toMatchObject({ name: 'InvalidCashAmountError' });
  }
  expect(ledger.requests).toEqual([]);
});

const openDay = {
  isOpen: true,
  isClosed: false,
  sessionId: 's',
  openingAmount: 0,
  currentExpectedAmount: 95,
};
test.each<[string, object, string[]]>([
  ['expects another amount than was shown', { body: openDay }, []],
  [
    'was closed, perhaps by a try whose answer was lost',
    { body: { ...openDay, isClosed: true } },
    ['/api/cash-register/s/close'],
  ],
  ['was counted, though the ledger can’t tell of it', { status: 503 }, ['/api/cash-register/s/close']],
])('closing a day that %s', async (_, day, posted) => {
  ledger.answer = ({ method }) => (method === 'GET' ? day : {});
  const shown = { date: TODAY, amount: 100 };
  const closing = inSalon().closeRegisterDayUseCase.execute('salon', 's', 95, '', 'key', shown);
  await (posted.length > 0
    ? closing
    : expect(closing).rejects.toMatchObject({ name: 'BalanceChangedError' }));
  expect(sent(ledger, 'POST').map(([url]) => url)).toEqual(posted);
});

test('a day is read with what went through the register, if it was opened', async () => {
  const entry = {
    at: 't',
    kind: 'payment',
    description: '',
    clientName: null,
    employeeName: null,
    serviceShortCode: null,
    businessAmount: null,
    paymentMethod: 7,
  };
  const day = { isOpen: true, isClosed: false, sessionId: 's', openingAmount: 0, currentExpectedAmount: 5 };
  ledger.answer = ({ url }) => ({ body: url.includes('detail') ? { entries: [entry] } : day });
  const { getRegisterDayUseCase } = inSalon();
  expect(await getRegisterDayUseCase.execute('salon', TODAY, null)).toEqual({ day, entries: [] });
  expect(ledger.requests).toHaveLength(1);
  const { entries } = await getRegisterDayUseCase.execute('salon', TODAY, 's');
  expect(entries).toMatchObject([{ at: 't', amount: null, paymentMethod: null }]);
});

test('messages are asked for by service; visits to bill come with their bookings', async () => {
  const cash = inSalon();
  server.answer = () => ({ body: [] });
  expect(await cash.getChargeMessagesUseCase.execute('salon', [])).toEqual([]);
  await cash.getChargeMessagesUseCase.execute('salon', ['a', 'b']);
  const query = 'serviceIds=a&serviceIds=b&eventType=ServicioCobrado';
  expect(sent(server, 'GET')).toEqual([[`/api/message-templates/event-candidates?${query}`, '']]);

  const booking = { ...agendaBooking('a', '10:00:00-11:00:00'), status: 3 };
  const visit = { bookingGroupId: 'a', date: TODAY, clientId: 'c', clientName: 'C', bookings: [booking] };
  server.answer = () => ({ body: { changed: [visit], removedIds: [], syncedAt: 't1', nextCursor: null } });
  expect(await cash.syncUnbilledVisitsUseCase.execute('salon')).toMatchObject([
    { ...visit, bookings: [{ startTime: '10:00', status: 'confirmed' }] },
  ]);
  expect(sent(server, 'POST')).toEqual([['/api/admin/billing/unbilled/sync', { since: null, cursor: null }]]);
  expect(await cash.getUnbilledVisitsSyncedAtUseCase.execute('salon')).toBe('t1');

  // One that can't be read any more is known to be missing, until it is billed.
  const answer = { changed: [{ ...visit, bookings: null }], removedIds: [] as string[], syncedAt: 't2' };
  server.answer = () => ({ body: answer });
  await cash.syncUnbilledVisitsUseCase.execute('salon');
  expect(await cash.getLocalUnbilledVisitsUseCase.execute('salon')).toMatchObject([
    { bookingGroupId: 'a', date: TODAY, bookings: [], isUnreadable: true },
  ]);
  server.answer = () => ({ body: { changed: [], removedIds: ['a'], syncedAt: 't3' } });
  expect(await cash.syncUnbilledVisitsUseCase.execute('salon')).toEqual([]);
});

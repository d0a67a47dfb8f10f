import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { loopbackServer } from '#/testing/loopback-server';

import { createAgendaModule } from './create-agenda-module';
import type { AbsenceInput, HoursRangeInput, NewBookingInput, WorkOverrideInput } from './records/types';

const server = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
const inSalon = () =>
  createAgendaModule({
    staffHttpClient: new HttpClient(server.url, { getValidAccessToken: async () => token }),
    rowStore: new SqliteRowStore(),
  });
type Agenda = ReturnType<typeof inSalon>;

const absence: AbsenceInput = {
  employeeId: 'ana',
  type: 'holiday',
  date: '2026-03-02',
  untilDate: null,
  startTime: null,
  endTime: null,
  description: ' ',
};
const closure = { dayOfWeek: 1, employeeId: null, startTime: null, endTime: null };
const hours = { startTime: '09:00', endTime: '18:00' };
const businessHours = {
  ...hours,
  slotIntervalMinutes: 15,
  bookingWindowMonths: 3,
  allowsMultipleBookings: false,
  maxBookingsPerRequest: 1,
  maxBookingsForNewClients: 1,
};
const override: WorkOverrideInput = { employeeId: 'ana', date: null, dayOfWeek: 1, ...hours };
const range: HoursRangeInput = {
  daysOfWeek: [5, 1, 5, 3],
  ...hours,
  appliesToCalendarView: true,
  appliesToBooking: false,
};
const booking: NewBookingInput = {
  clientId: 'eva',
  employeeId: 'ana',
  serviceId: 'cut',
  date: '2026-03-02',
  startTime: '10:00',
  durationMinutes: 45,
  description: null,
  promotionRuleIds: ['p'],
};
const created = { id: 'b', bookingGroupId: 'g', employeeId: 'ana', date: '2026-03-02', endTime: '10:45:00' };
const stored = {
  id: 'b',
  employeeId: 'ana',
  serviceId: 'cut',
  startTime: '10:00:00',
  endTime: '10:45:00',
  status: 0,
  price: 30,
  finalPrice: null,
  description: 'short',
  date: '2026-03-02',
  bookingGroupId: 'g',
  clientId: 'eva',
  clientName: 'Eva',
  clientPhone: '',
  catalogPrice: 30,
  durationMinutes: 60,
  siblings: [],
  appliedPromotions: [],
  appliedClientPackages: [{ clientPackageName: 'Ten', appliedDelta: -5, clientPackageId: 'k' }],
};

/** Sends what the call asks for, and gives the last request. */
async function sent(call: (agenda: Agenda) => Promise<unknown>, answer?: unknown) {
  server.answer = () => ({ body: answer });
  const result = await call(inSalon());
  const { method, url, body } = server.requests.at(-1) ?? {};
  return { request: `${method} ${url}`, body: body ? JSON.parse(body) : undefined, result };
}

test('an absence of several days says until when; what is changed has one day', async () => {
  const save = (id: string | null, untilDate: string | null) =>
    sent((agenda) => agenda.saveAbsenceUseCase.execute('salon', id, { ...absence, untilDate }), { id: 'x' });
  const { untilDate: _, ...oneDay } = { ...absence, description: null };
  expect(await save(null, '2026-03-04')).toMatchObject({
    request: 'POST /api/admin/holidays',
    body: { ...oneDay, untilDate: '2026-03-04' },
  });
  expect((await save(null, absence.date)).body).toEqual(oneDay);
  expect(await save('h/1', '2026-03-04')).toMatchObject({
    request: 'PUT /api/admin/holidays/h%2F1',
    body: oneDay,
  });
});

test('a second service joins the visit, whose client and date it shares', async () => {
  const create = (group: string | null) =>
    sent((agenda) => agenda.createAgendaBookingUseCase.execute('salon', booking, group), created);
  const { promotionRuleIds: selectedPromotionRuleIds, clientId, date, ...service } = booking;
  expect(await create(null)).toEqual({
    request: 'POST /api/admin/bookings/groups',
    body: { ...service, clientId, date, selectedPromotionRuleIds },
    result: { ...created, endTime: '10:45' },
  });
  expect(await create('g')).toMatchObject({
    request: 'POST /api/admin/bookings/groups/g/events',
    body: { ...service, selectedPromotionRuleIds },
  });
});

test('an edited booking keeps all that was not changed', async () => {
  const ticked = { promotionRules: { r: true }, clientPackages: { other: false } };
  const edit = (agenda: Agenda) =>
    agenda.updateAgendaBookingUseCase.execute('salon', 'b', { startTime: '12:00' }, ticked);
  expect(await sent(edit, stored)).toMatchObject({
    request: 'PUT /api/admin/bookings/b',
    body: {
      employeeId: 'ana',
      serviceId: 'cut',
      date: '2026-03-02',
      startTime: '12:00',
      durationMinutes: 45,
      description: 'short',
      selectedPromotionRuleIds: ['r'],
      selectedClientPackageIds: ['k'],
    },
  });
});

test.each<[string, (agenda: Agenda) => Promise<unknown>, unknown, object]>([
  [
    'a status goes out as its number',
    (agenda) => agenda.updateBookingStatusUseCase.execute('salon', 'b', 'confirmed', 'no-show'),
    { id: 'b', status: 2 },
    { request: 'PUT /api/admin/bookings/b/status', body: { status: 2 }, result: 'no-show' },
  ],
  [
    'weekdays are sent once, in their order',
    (agenda) => agenda.saveHoursRangeUseCase.execute('salon', null, range),
    { id: 'r' },
    { request: 'POST /api/admin/calendar-view-hours-ranges', body: { ...range, daysOfWeek: [1, 3, 5] } },
  ],
  [
    'clients are searched by what was typed; those without a name can’t be shown',
    (agenda) => agenda.searchClientsUseCase.execute('salon', ' an '),
    ['Ana', '', null].map((name) => ({ id: `${name}`, name, phone: null })),
    { request: 'GET /api/admin/clients/search?q=an', result: [{ id: 'Ana', name: 'Ana', phone: null }] },
  ],
  [
    'a calling code alone is no phone',
    (agenda) => agenda.createClientUseCase.execute('salon', ' Ana ', '57'),
    { id: '1', name: 'Ana', phone: null },
    { request: 'POST /api/admin/clients/walk-in', body: { name: 'Ana', phone: null } },
  ],
  [
    'a price for anybody names no artist',
    (agenda) => agenda.getPricePreviewUseCase.execute('salon', { ...booking, employeeId: null }),
    { price: 30, effectivePrice: 24, appliedPromotions: [{ name: 'P' }] },
    {
      request: 'GET /api/services/cut/price?companyId=salon&date=2026-03-02&time=10%3A00',
      result: { price: 30, effectivePrice: 24, promotions: [{ name: 'P', ruleId: null }] },
    },
  ],
])('%s', async (_, call, answer, expected) => {
  expect(await sent(call, answer)).toMatchObject(expected);
});

test.each<[string, (agenda: Agenda) => Promise<unknown>]>([
  [
    'InvalidAbsenceHoursError',
    (a) => a.saveAbsenceUseCase.execute('salon', null, { ...absence, untilDate: '2026-03-01' }),
  ],
  [
    'InvalidAbsenceHoursError',
    (a) => a.saveWeeklyClosureUseCase.execute('salon', null, { ...closure, startTime: '10:00' }),
  ],
  [
    'InvalidBusinessHoursError',
    (a) => a.saveBusinessHoursUseCase.execute('salon', { ...businessHours, endTime: '09:00' }),
  ],
  [
    'InvalidBusinessHoursError',
    (a) => a.saveHoursRangeUseCase.execute('salon', null, { ...range, daysOfWeek: [] }),
  ],
  [
    'InvalidBusinessHoursError',
    (a) => a.saveWorkOverrideUseCase.execute('salon', null, { ...override, dayOfWeek: null }),
  ],
  ['ClientNameRequiredError', (a) => a.createClientUseCase.execute('salon', ' ', '573001112233')],
  [
    'Error: No se puede pasar una cita de cancelled a scheduled.',
    (a) => a.updateBookingStatusUseCase.execute('salon', 'b', 'cancelled', 'scheduled'),
  ],
  ['Error: ".." can\'t stand in an address', (a) => a.getBookingDetailUseCase.execute('salon', '..')],
  ['Error: La sesión es de otra empresa.', (a) => a.deleteBookingUseCase.execute('other', 'b')],
])('nothing is sent of what fails as %s', async (error, call) => {
  await expect(call(inSalon()).catch(String)).resolves.toContain(error);
  expect(server.requests).toEqual([]);
});

test('a search for one letter finds nobody, without a request', async () => {
  expect(await inSalon().searchClientsUseCase.execute('salon', ' a ')).toEqual([]);
  expect(server.requests).toEqual([]);
});

test.each<[string, string, (agenda: Agenda) => Promise<unknown>]>([
  [
    'BOOKING_OVERLAP',
    'ScheduleConflictError',
    (a) => a.createAgendaBookingUseCase.execute('salon', booking, null),
  ],
  [
    'HOLIDAY_OVERLAP',
    'ScheduleConflictError',
    (a) => a.createAgendaBookingUseCase.execute('salon', booking, 'g'),
  ],
  [
    'EMPLOYEE_SERVICE_MISMATCH',
    'ServiceNotOfferedError',
    (a) => a.createAgendaBookingUseCase.execute('salon', booking, null),
  ],
  ['SLOT_TAKEN', 'HttpError', (a) => a.createAgendaBookingUseCase.execute('salon', booking, null)],
  [
    'ABSENCE_OVERLAPS_BOOKINGS',
    'AbsenceConflictError',
    (a) => a.saveAbsenceUseCase.execute('salon', 'h', absence),
  ],
  ['BOOKING_OVERLAP', 'HttpError', (a) => a.saveAbsenceUseCase.execute('salon', 'h', absence)],
  [
    'WEEKLY_CLOSURE_OVERLAPS_BOOKINGS',
    'WeeklyClosureConflictError',
    (a) => a.saveWeeklyClosureUseCase.execute('salon', null, closure),
  ],
  [
    'WEEKLY_CLOSURE_OVERLAPS_BOOKINGS',
    'HttpError',
    (a) => a.deleteWeeklyClosureUseCase.execute('salon', 'w'),
  ],
  [
    'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    'HoursConflictError',
    (a) => a.saveBusinessHoursUseCase.execute('salon', businessHours),
  ],
  [
    'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    'HoursConflictError',
    (a) => a.saveWorkOverrideUseCase.execute('salon', 'o', override),
  ],
  [
    'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    'HoursConflictError',
    (a) => a.deleteWorkOverrideUseCase.execute('salon', 'o'),
  ],
])('the refusal %s fails as %s', async (code, name, call) => {
  server.answer = () => ({ status: 409, body: { error: { code } } });
  const error = await call(inSalon()).catch((refusal: Error) => refusal);
  expect(error).toMatchObject({ name, ...(name !== 'HttpError' && { message: code, cause: { code } }) });
});

test('a stored filter or view that makes no sense counts as none', async () => {
  const agenda = inSalon();
  const filter = () => agenda.getAgendaFilterUseCase.execute('salon', 'squad', null, new Set(['ana']));
  const all = { artists: null, types: ['appointment', 'off'] };
  expect(await filter()).toEqual(all);
  await agenda.saveAgendaFilterUseCase.execute('salon', { artists: ['ana', 'gone'], types: ['off'] });
  expect(await filter()).toEqual({ artists: ['ana'], types: ['off'] });
  await agenda.saveAgendaFilterUseCase.execute('salon', { artists: ['ana'], types: ['other' as 'off'] });
  expect(await filter()).toEqual(all);

  await agenda.saveDashboardViewUseCase.execute('mine');
  expect(await agenda.getDashboardViewUseCase.execute()).toBe('mine');
  await agenda.saveDashboardViewUseCase.execute('Mine' as 'mine');
  expect(await agenda.getDashboardViewUseCase.execute()).toBeNull();
});

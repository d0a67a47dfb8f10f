import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { type AgendaOwner, agendaWindow, createAgendaModule } from '#/modules/agenda';
import { shiftDate } from '#/ui/format/calendar';

import { book, cancel } from './agenda';
import { clientRowId } from './clients';
import { companyWith } from './companies';
import type { Booking } from './records';
import { inDays, openDay, timesOf } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let address: string;
let luis: ReturnType<typeof agendaOf>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
  luis = agendaOf('luis');
});
afterEach(() => server.close());

/** The agenda on the device of somebody who works at Estudio Norte. */
function agendaOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  return createAgendaModule({
    staffHttpClient: new HttpClient(address, { getValidAccessToken: async () => accessToken }),
    rowStore: new SqliteRowStore(),
  });
}

const norte = () => companyWith(NORTE, server.world);
const freeDay = () => openDay(norte(), 6);
const bookingsSeenBy = (agenda: typeof luis, scope: AgendaOwner['scope'] = 'company') =>
  agenda.syncAgendaBookingsUseCase.execute({ companyId: NORTE, scope }, agendaWindow(inDays(0)));

const isAnas = ({ companyId, personId }: Booking) => companyId === NORTE && personId === 'ana';

const corte = () => ({
  clientId: `${NORTE}-3`,
  employeeId: 'marta',
  serviceId: 'corte',
  date: freeDay(),
  startTime: '10:00',
  durationMinutes: 45,
  description: null,
  promotionRuleIds: [],
});

test('everybody sees and changes the bookings that their rights reach', async () => {
  const artists = async (agenda: typeof luis, scope: AgendaOwner['scope']) => {
    const bookings = await bookingsSeenBy(agenda, scope);
    return new Set(bookings.map(({ employeeId }) => employeeId));
  };
  const [marta, ines] = [agendaOf('marta'), agendaOf('ines')];
  const { from, to } = agendaWindow(inDays(0));
  const isInWindow = ({ companyId, date }: Booking) => companyId === NORTE && date >= from && date <= to;
  // More than come at a time.
  expect(await bookingsSeenBy(luis)).toHaveLength(server.world.bookings.filter(isInWindow).length);
  expect((await artists(luis, 'company')).size).toBe(4);
  expect(await artists(ines, 'squad')).toEqual(new Set(['ines', 'valentina', 'camilo']));
  expect(await artists(marta, 'own')).toEqual(new Set(['marta']));

  const { id } = await luis.createAgendaBookingUseCase.execute(NORTE, corte(), null);
  const complete = (agenda: typeof luis) =>
    agenda.updateBookingStatusUseCase.execute(NORTE, id, 'scheduled', 'completed');
  await expect(complete(ines)).rejects.toMatchObject({ status: 403 });
  expect(await complete(marta)).toBe('completed');
  await expect(marta.deleteBookingUseCase.execute(NORTE, id)).rejects.toMatchObject({ status: 403 });
  await expect(marta.createAgendaBookingUseCase.execute(NORTE, corte(), null)).rejects.toMatchObject({
    status: 403,
  });
});

test('a visit of several services is booked, moved and deleted, and tells its history', async () => {
  const [client] = await luis.searchClientsUseCase.execute(NORTE, 'sofia');
  const color = { ...corte(), clientId: client!.id, serviceId: 'color', durationMinutes: 120 };
  const preview = await luis.getPricePreviewUseCase.execute(NORTE, color);
  expect(preview).toMatchObject({ price: 185_000, effectivePrice: 148_000 });
  const promotionRuleIds = preview.promotions.flatMap(({ ruleId }) => ruleId ?? []);
  const first = await luis.createAgendaBookingUseCase.execute(NORTE, { ...color, promotionRuleIds }, null);
  expect(first.endTime).toBe('12:00');
  const next = { ...corte(), startTime: '12:00' };
  const { id } = await luis.createAgendaBookingUseCase.execute(NORTE, next, first.bookingGroupId);

  await luis.updateAgendaBookingUseCase.execute(NORTE, first.id, { employeeId: 'ines', startTime: '09:30' });
  const detail = await luis.getBookingDetailUseCase.execute(NORTE, first.id);
  expect(detail).toMatchObject({
    clientName: client!.name,
    catalogPrice: 160_000,
    durationMinutes: 120,
    discounts: [{ name: 'Semana del color', delta: -32_000 }],
  });
  expect(detail.services.map((service) => service.id)).toEqual([first.id, id]);
  expect(await luis.getBookingHistoryUseCase.execute(NORTE, first.id)).toMatchObject([
    {
      action: 'updated',
      changedByName: 'Luis Rey',
      changes: [
        { field: 'employeeId', from: 'marta' },
        { field: 'startTime', from: '10:00' },
        { field: 'endTime', from: '12:00' },
        { field: 'price', from: 185_000 },
      ],
    },
    { action: 'created', changedByName: 'Luis Rey', changes: [] },
  ]);

  const isShown = async () => (await bookingsSeenBy(luis)).some((booking) => booking.id === id);
  expect(await isShown()).toBe(true);
  await luis.deleteBookingUseCase.execute(NORTE, id);
  expect(await isShown()).toBe(false);
  // Nor does it matter who was first.
  await luis.deleteBookingUseCase.execute(NORTE, id);
});

test('a package that is ticked by hand lowers the price of as many services as it holds', async () => {
  const held = server.world.clientPackages.find(({ clientId }) => clientId === 'ana')!;
  held.usedCount = 4;
  const discountsAt = async (startTime: string) => {
    const asked = { ...corte(), clientId: 'ana', startTime };
    const { id } = await luis.createAgendaBookingUseCase.execute(NORTE, asked, null);
    const clientPackages = { [held.id]: true };
    await luis.updateAgendaBookingUseCase.execute(NORTE, id, {}, { clientPackages });
    return (await luis.getBookingDetailUseCase.execute(NORTE, id)).discounts;
  };
  expect(await discountsAt('15:00')).toEqual([{ name: 'Cinco cortes', delta: -9000 }]);
  expect(await discountsAt('16:00')).toEqual([]);
});

test('a booking keeps its price when its promotion and package have ended since, until it is moved', async () => {
  const held = server.world.clientPackages.find(({ clientId }) => clientId === 'ana')!;
  Object.assign(held, { isInclude: true, serviceIds: [] });
  const promotion = norte().promotions.find(({ id }) => id === 'semana-del-color')!;
  const color = { ...corte(), clientId: 'ana', serviceId: 'color', durationMinutes: 120 };
  const promotionRuleIds = [promotion.rules[0]!.id];
  const { id } = await luis.createAgendaBookingUseCase.execute(NORTE, { ...color, promotionRuleIds }, null);
  const detail = () => luis.getBookingDetailUseCase.execute(NORTE, id);
  const { discounts } = await detail();
  expect(discounts).toMatchObject([{ name: 'Semana del color' }, { name: 'Cinco cortes' }]);

  promotion.status = 1;
  held.endAt = inDays(-1);
  await luis.updateAgendaBookingUseCase.execute(NORTE, id, {
    description: 'Sin amoníaco',
    durationMinutes: 150,
  });
  expect(await detail()).toMatchObject({ durationMinutes: 150, discounts });
  await luis.updateAgendaBookingUseCase.execute(NORTE, id, { startTime: '10:15' });
  expect((await detail()).discounts).toEqual([]);
});

test('a booking that cannot be is refused with the reason', async () => {
  const bookIt = (changes: Partial<ReturnType<typeof corte>>) =>
    luis.createAgendaBookingUseCase.execute(NORTE, { ...corte(), ...changes }, null);
  const { id } = await bookIt({});
  const refusals: [Parameters<typeof bookIt>[0], string][] = [
    [{ startTime: '10:30' }, 'BOOKING_OVERLAP'],
    [{ serviceId: 'manicure' }, 'EMPLOYEE_SERVICE_MISMATCH'],
    [{ employeeId: 'camilo', serviceId: 'manicure' }, 'HOLIDAY_OVERLAP'],
  ];
  for (const [changes, message] of refusals) await expect(bookIt(changes)).rejects.toMatchObject({ message });
  await luis.updateAgendaBookingUseCase.execute(NORTE, id, { startTime: '10:15' });
  await bookIt({ startTime: '11:00' });
  await expect(
    luis.updateAgendaBookingUseCase.execute(NORTE, id, { startTime: '10:30' }),
  ).rejects.toMatchObject({ message: 'BOOKING_OVERLAP' });
});

test('clients and staff see the same bookings and the same free times', async () => {
  const wish = { serviceId: 'corte', employeeId: 'marta' };
  const isFree = (time: string) =>
    timesOf(server.world, norte(), freeDay(), wish).some((slot) => slot.time === time && slot.place);
  await bookingsSeenBy(luis);
  const visit = book(server.world, norte(), 'ana', freeDay(), [{ ...wish, startTime: '10:00' }]);
  const seen = async () => (await bookingsSeenBy(luis)).find(({ id }) => id === visit[0]!.id);
  expect(await seen()).toMatchObject({ clientName: 'Ana Torres', status: 'scheduled', endTime: '10:45' });
  cancel(server.world, norte(), visit);
  expect(await seen()).toMatchObject({ status: 'cancelled' });
  const owner: AgendaOwner = { companyId: NORTE, scope: 'company' };
  const anas = await luis.syncClientBookingsUseCase.execute(owner, 'ana');
  expect(anas).toHaveLength(server.world.bookings.filter(isAnas).length);

  expect(isFree('10:00')).toBe(true);
  const absence = {
    employeeId: 'marta',
    type: 'personal',
    date: freeDay(),
    startTime: '09:00',
    endTime: '10:30',
    description: null,
    untilDate: shiftDate(freeDay(), 1),
  };
  await luis.saveAbsenceUseCase.execute(NORTE, null, absence);
  const dayOffs = await luis.syncAgendaDayOffsUseCase.execute(NORTE, agendaWindow(inDays(0)));
  const { untilDate, ...firstDay } = absence;
  const martas = dayOffs.filter(({ employeeId }) => employeeId === 'marta');
  expect(martas.sort((a, b) => a.date.localeCompare(b.date))).toMatchObject([
    firstDay,
    { ...firstDay, date: untilDate },
  ]);
  expect([isFree('10:00'), isFree('10:30')]).toEqual([false, true]);
});

test('whoever is blocked can’t book and isn’t told anything, and the staff may book for them', async () => {
  const { clientNotes, notifications } = server.world;
  const { accessToken } = server.sessions.start('client', { sub: 'ana' });
  const ana = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  const wish = { serviceId: 'corte', employeeId: 'marta', date: freeDay(), time: '10:00:00' };
  const bookIt = (key: string) =>
    ana.post('/api/bookings', { companyId: NORTE, ...wish }, { headers: { 'Idempotency-Key': key } });
  const told = notifications.length;
  clientNotes.set(clientRowId(NORTE, 'ana'), { isBlocked: true });
  await expect(bookIt('1')).rejects.toMatchObject({ status: 409, code: 'CLIENT_BLOCKED' });
  await luis.createAgendaBookingUseCase.execute(NORTE, { ...corte(), clientId: 'ana' }, null);
  expect(notifications).toHaveLength(told);

  clientNotes.clear();
  wish.time = '11:00:00';
  await bookIt('2');
  expect(server.world.bookings.slice(-2)).toMatchObject([{ startTime: '10:00' }, { startTime: '11:00' }]);
  expect(notifications).toHaveLength(told + 1);
});

test('the company lists come to those who may read them', async () => {
  const everything = {
    dayOffs: true,
    weeklyClosures: true,
    artists: true,
    services: true,
    hours: true,
    absenceTypes: true,
  };
  const lists = await luis.syncCalendarListsUseCase.execute(NORTE, everything);
  expect(lists.artists.find(({ id }) => id === 'ines')?.services[0]).toMatchObject({
    serviceId: 'corte',
    priceOverride: 38_000,
    durationOverrideMinutes: null,
  });
  const { unread, ...read } = lists;
  expect(unread).toEqual([]);
  expect(Object.values(read).every((list) => !Array.isArray(list) || list.length > 0)).toBe(true);
  const marta = agendaOf('marta').syncCalendarListsUseCase;
  const martas = await marta.execute(NORTE, everything);
  expect(martas).toMatchObject({ artists: [], businessHours: null, absenceTypes: lists.absenceTypes });
  const onlyHours = {
    ...everything,
    weeklyClosures: false,
    artists: false,
    services: false,
    absenceTypes: false,
  };
  await expect(marta.execute(NORTE, onlyHours)).rejects.toMatchObject({ status: 403 });
});

test('no change of the schedule leaves a booking out', async () => {
  const day = freeDay();
  server.world.bookings = [];
  await luis.createAgendaBookingUseCase.execute(NORTE, corte(), null);
  const partOfDay = { startTime: '10:30', endTime: '24:00' };
  const absence = { employeeId: null, type: 'closed', date: openDay(norte(), 5), description: null };
  const dayOfWeek = new Date(`${day}T12:00`).getDay();
  const { businessHours, workOverrides } = norte();
  const own = { employeeId: 'marta', date: day, dayOfWeek: null, startTime: '10:00', endTime: '18:00' };

  const refusals: [Promise<unknown>, string][] = [
    [
      luis.saveAbsenceUseCase.execute(NORTE, null, { ...absence, ...partOfDay, untilDate: day }),
      'ABSENCE_OVERLAPS_BOOKINGS',
    ],
    [
      luis.saveWeeklyClosureUseCase.execute(NORTE, null, { dayOfWeek, employeeId: 'marta', ...partOfDay }),
      'WEEKLY_CLOSURE_OVERLAPS_BOOKINGS',
    ],
    [
      luis.saveBusinessHoursUseCase.execute(NORTE, { ...businessHours, startTime: '10:15' }),
      'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    ],
    [
      luis.saveWorkOverrideUseCase.execute(NORTE, null, { ...own, startTime: '10:15' }),
      'HOURS_LEAVE_BOOKINGS_OUTSIDE',
    ],
  ];
  for (const [change, message] of refusals) await expect(change).rejects.toMatchObject({ message });

  await luis.saveWorkOverrideUseCase.execute(NORTE, null, own);
  expect(norte().workOverrides).toHaveLength(workOverrides.length + 1);
  // Her own hours hold instead.
  await luis.saveBusinessHoursUseCase.execute(NORTE, { ...businessHours, startTime: '11:00' });
  const { id } = norte().workOverrides.at(-1)!;
  await expect(luis.deleteWorkOverrideUseCase.execute(NORTE, id)).rejects.toMatchObject({
    message: 'HOURS_LEAVE_BOOKINGS_OUTSIDE',
  });
});

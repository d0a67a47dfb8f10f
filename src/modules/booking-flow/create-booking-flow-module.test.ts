import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { catalogService } from '#/testing/catalog-service';
import { loopbackServer } from '#/testing/loopback-server';

import { addService, type BookingDraft, setTime, startWith } from './booking-draft';
import { createBookingFlowModule } from './create-booking-flow-module';

const untimed = startWith(catalogService('cut'), '2026-03-05');
const one = setTime(untimed, 'cut', '10:00');
const two = setTime(addService(one, catalogService('color')), 'color', '11:00');

const server = loopbackServer();
let bookingFlow: ReturnType<typeof createBookingFlowModule>;

beforeAll(() => {
  const httpClient = new HttpClient(server.url, { getValidAccessToken: async () => 'token' });
  bookingFlow = createBookingFlowModule({
    httpClient,
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'es',
  });
});

const month = (draft: BookingDraft) => () =>
  bookingFlow.getMonthAvailabilityUseCase.execute('c1', draft, 2026, 0);
const slots = (draft: BookingDraft) => () => bookingFlow.getDaySlotsUseCase.execute('c1', draft, 'cut');
const cut = { serviceId: 'cut', employeeId: null };
const color = { serviceId: 'color', employeeId: null };
const cutThatDay = { companyId: 'c1', ...cut, date: '2026-03-05' };

test.each([
  ['month of one service', month(one), 'GET month?companyId=c1&serviceId=cut&year=2026&month=1', null],
  [
    'month of several services',
    month(two),
    'POST multi-service/month',
    { companyId: 'c1', items: [cut, color], year: 2026, month: 1 },
  ],
  ['day of one service', slots(one), 'GET day?companyId=c1&serviceId=cut&date=2026-03-05', null],
  [
    'day of a service beside one with a time',
    slots(two),
    'POST multi-service/item-day',
    { ...cutThatDay, fixedSiblings: [{ ...color, startTime: '11:00', endTime: '11:45' }] },
  ],
  [
    'day of a service beside one without a time',
    slots(addService(untimed, catalogService('color'))),
    'POST multi-service/item-day',
    { ...cutThatDay, fixedSiblings: [] },
  ],
])('the free %s', async (_, ask, request, body) => {
  const isMonth = request.includes('month');
  server.answer = () => ({
    body: isMonth ? [{ date: '2026-01-05', hasAvailability: true }] : [{ time: '10:00:00', available: true }],
  });
  expect(await ask()).toEqual([
    isMonth ? { date: '2026-01-05', available: true } : { time: '10:00', available: true },
  ]);
  const [sent] = server.requests;
  expect(`${sent?.method} ${sent?.url}`).toBe(request.replace(' ', ' /api/availability/'));
  expect(sent?.body ? JSON.parse(sent.body) : null).toEqual(body);
});

test('a price without a time is that of the start of the day', async () => {
  server.answer = () => ({ body: { price: 30, effectivePrice: 24 } });
  const quote = await bookingFlow.getServicePriceUseCase.execute('c1', '../x', 'marta', '2026-03-05', null);
  expect(quote).toEqual({ price: 30, effectivePrice: 24, appliedPromotions: [] });
  expect(server.requests[0]?.url).toBe(
    '/api/services/..%2Fx/price?companyId=c1&date=2026-03-05&time=00%3A00&employeeId=marta',
  );
});

test('one service and several are booked in their own ways, under the key given', async () => {
  const booked = { serviceName: 'Corte', employeeName: 'Marta', startTime: '10:00:00', price: 30 };
  const book = (draft: BookingDraft) => bookingFlow.createBookingUseCase.execute('c1', draft, 'key');
  await expect(book(untimed)).rejects.toThrow('IncompleteBooking');
  expect(server.requests).toEqual([]);

  const items = [{ ...booked, startTime: '10:00' }];
  server.answer = () => ({ body: booked });
  expect(await book(one)).toEqual({ bookingGroupId: null, items });
  server.answer = () => ({ body: { bookingGroupId: 'g', bookings: [booked] } });
  expect(await book(two)).toEqual({ bookingGroupId: 'g', items });

  const date = '2026-03-05';
  expect(server.requests.map(({ url, body }) => [url, JSON.parse(body)])).toEqual([
    ['/api/bookings', { companyId: 'c1', ...cut, date, time: '10:00' }],
    [
      '/api/bookings/multi-service',
      {
        companyId: 'c1',
        items: [
          { ...cut, startTime: '10:00' },
          { ...color, startTime: '11:00' },
        ],
        date,
      },
    ],
  ]);
  expect(server.requests.map(({ headers }) => headers['idempotency-key'])).toEqual(['key', 'key']);
});

test.each([
  [
    409,
    'SLOT_TAKEN',
    { name: 'BookingError', messageKey: 'quorvane.booking.error.slot-taken', needsNewTime: true },
  ],
  [
    409,
    'NO_BUSINESS_HOURS',
    { messageKey: 'quorvane.booking.error.not-taking-bookings', needsNewTime: false },
  ],
  [
    409,
    undefined,
    { message: 'BookingFailed', messageKey: 'quorvane.booking.error.generic', needsNewTime: false },
  ],
  [500, 'SLOT_TAKEN', { name: 'HttpError' }],
])('the refusal %d %s', async (status, code, error) => {
  server.answer = () => ({ status, body: { error: { code } } });
  await expect(bookingFlow.createBookingUseCase.execute('c1', one, 'key')).rejects.toMatchObject(error);
  await expect(bookingFlow.cancelVisitUseCase.execute('g')).rejects.toMatchObject({
    name: status === 409 ? 'VisitActionError' : 'HttpError',
    code: code ?? null,
  });
});

test('a company that says little of itself is shown with prices, by the 24-hour clock, with every module', async () => {
  const company = {
    id: 'c1',
    slug: 'norte',
    name: 'Norte',
    currency: 'EUR',
    bookingWindowMonths: 2,
    allowsMultipleBookings: true,
  };
  server.answer = () => ({ body: { ...company, disabledModules: null } });
  expect(await bookingFlow.getBookingCompanyUseCase.execute('norte')).toEqual({
    ...company,
    timeFormat: '24h',
    showPrices: true,
    disabledModules: [],
  });
  await expect(bookingFlow.getBookingCompanyUseCase.execute('..')).rejects.toThrow('address');
});

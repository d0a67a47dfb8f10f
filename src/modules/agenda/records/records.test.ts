import { z } from 'zod';

import { bookingsInMonth, bookingsOn, ownerKey, windowForMonth, windowsBetween } from './agenda-windows';
import { BookingDetailDtoSchema, BookingHistoryEntryDtoSchema } from './booking-schemas';
import { CALENDAR_LIST_SCHEMAS, toCalendarLists } from './calendar-schemas';
import type { AgendaBooking } from './types';

test.each([
  ['2026-01-15', '2025-10', '2025-10-01', '2026-07-31', 'main'],
  ['2026-01-15', '2026-07', '2025-10-01', '2026-07-31', 'main'],
  ['2026-01-15', '2025-09', '2025-09-01', '2025-09-30', 'month-2025-09'],
  ['2026-01-15', '2026-08', '2026-08-01', '2026-08-31', 'month-2026-08'],
  ['2026-11-30', '2026-11', '2026-08-01', '2027-05-31', 'main'],
  ['2027-05-10', '2028-02', '2028-02-01', '2028-02-29', 'month-2028-02'],
])('seen from %s, %s lies in the window %s to %s', (today, month, from, to, key) => {
  const [year = 0, number = 0] = month.split('-').map(Number);
  expect(windowForMonth({ year, month: number - 1 }, today)).toEqual({ from, to, key });
});

test.each([
  ['2026-02-01', '2026-07-31', ['main']],
  ['2026-07-20', '2026-09-30', ['main', 'month-2026-08', 'month-2026-09']],
  ['2026-12-31', '2027-01-01', ['month-2026-12', 'month-2027-01']],
])('what lies from %s to %s is kept in %j', (from, to, keys) => {
  expect(windowsBetween(from, to, '2026-01-15').map(({ key }) => key)).toEqual(keys);
});

test('a day has its bookings in their order, and is sorted out once for each list', () => {
  const booking = (date: string, startTime: string, employeeId: string) =>
    ({ date, startTime, employeeId }) as AgendaBooking;
  const bookings = [
    booking('2026-03-02', '10:00', 'b'),
    booking('2026-02-28', '09:00', 'a'),
    booking('2026-03-02', '10:00', 'a'),
    booking('2026-03-02', '09:00', 'c'),
  ];
  const day = bookingsOn(bookings, '2026-03-02');
  expect(day.map(({ employeeId }) => employeeId)).toEqual(['c', 'a', 'b']);
  expect(bookingsOn(bookings, '2026-03-02')).toBe(day);
  expect(bookingsOn(bookings, '2026-03-03')).toBe(bookingsOn(bookings, '2026-03-04'));
  expect(bookingsInMonth(bookings, { year: 2026, month: 1 })).toEqual([bookings[1]]);
  expect([ownerKey({ scope: 'squad', members: '2f8k1q' }), ownerKey({ scope: 'own' })]).toEqual([
    'squad-2f8k1q',
    'own',
  ]);
});

test('a visit lists the booking itself first, once, and the others by their start', () => {
  const service = (id: string, startTime: string) => ({
    id,
    startTime,
    endTime: '13:00:00',
    employeeId: 'a',
    serviceId: 's',
    status: 3,
    price: 10,
    finalPrice: null,
    description: null,
  });
  const detail = BookingDetailDtoSchema.parse({
    ...service('b', '10:00:00'),
    date: '2026-03-02',
    bookingGroupId: 'g',
    clientId: 'c',
    clientName: 'C',
    clientPhone: '',
    catalogPrice: 12,
    durationMinutes: 60,
    siblings: [service('c', '12:00:00'), service('b', '10:00:00'), service('a', '09:00:00')],
    appliedPromotions: [{ promotionName: 'P', appliedDelta: -2, promotionRuleId: 'p' }],
    appliedClientPackages: [{ clientPackageName: 'K', appliedDelta: -1, clientPackageId: 'k' }],
  });
  expect(detail.services.map(({ id, startTime, status }) => [id, startTime, status])).toEqual([
    ['b', '10:00', 'confirmed'],
    ['a', '09:00', 'confirmed'],
    ['c', '12:00', 'confirmed'],
  ]);
  expect(detail).toMatchObject({ discounts: [{ name: 'P' }, { name: 'K' }], clientPackageIds: ['k'] });
});

test.each([
  ['{}', []],
  ['not JSON', []],
  ['null', []],
  [
    '{"status":{"from":3},"other":{"from":1},"price":{"from":25},"startTime":{"from":"10:00:00"},"description":null}',
    [
      { field: 'startTime', from: '10:00' },
      { field: 'price', from: 25 },
      { field: 'description', from: null },
      { field: 'status', from: 'confirmed' },
    ],
  ],
])('the changes %s are told as %j', (changesJson, changes) => {
  const entry = { id: '1', action: 1, changedByName: null, changedAt: 't', changesJson };
  expect(BookingHistoryEntryDtoSchema.parse(entry)).toMatchObject({ action: 'updated', changes });
});

test('the company lists become what the agenda shows; one that is missing is empty', () => {
  const hours = { startTime: '09:00:00', endTime: '18:00:00', slotIntervalMinutes: 15 };
  const artist = { id: 'a', name: 'A', color: null, photoBlobId: null, isActive: true };
  const service = (name: string, shortCode?: string) => ({ id: name, name, shortCode, price: 1 });
  const range = {
    id: 'r',
    daysOfWeek: [1],
    startTime: '09:00',
    endTime: '12:00',
    appliesToCalendarView: false,
  };
  const answer = {
    employees: [{ ...artist, access: null }, artist, { ...artist, access: { phone: '57300' } }],
    services: [service('Manicura'), service('Corte', ' ab '), service('Color', 'ABCDEFGHIJKL')],
    weeklyClosures: [{ id: 'w', dayOfWeek: 0, employeeId: null, startTime: null, endTime: null }],
    calendarViewHoursRanges: [range],
    businessHours: hours,
  };
  const lists = toCalendarLists(z.object(CALENDAR_LIST_SCHEMAS).partial().parse(answer));
  expect(lists.artists.map(({ phone, services }) => [phone, services])).toEqual([
    [null, []],
    [null, []],
    ['57300', []],
  ]);
  expect(lists.services.map(({ shortCode }) => shortCode)).toEqual(['MAN', 'ab', 'ABCDEFGHIJ']);
  expect(lists).toMatchObject({
    weeklyClosures: [{ startTime: null, endTime: null }],
    viewRanges: [],
    hoursRanges: [{ id: 'r', appliesToBooking: false }],
    businessHours: { startTime: '09:00', endTime: '18:00', bookingWindowMonths: 3, maxBookingsPerRequest: 1 },
    workOverrides: [],
  });
  expect(toCalendarLists({}).businessHours).toBeNull();
});

import { type AgendaContext, NO_CALENDAR_LISTS } from '#/modules/agenda/calendar/agenda-context';
import { buildDayTimeline } from '#/modules/agenda/day/build-day-timeline';
import type { AgendaBooking, BookingStatus } from '#/modules/agenda/records/types';
import { agendaBooking } from '#/testing/agenda-booking';
import { toMinutes, toTime } from '#/ui/format/times';

import { todayCounts, topServicesOfMonth } from './booking-counts';
import { daySummary } from './day-summary';

const MONDAY = '2026-03-02';
const HOURS = { startTime: '09:00', endTime: '18:00' };

function timelineOf(bookings: AgendaBooking[], context: Partial<AgendaContext> = {}) {
  return buildDayTimeline({
    date: MONDAY,
    bookings,
    visible: null,
    ownEmployeeId: null,
    context: { ...NO_CALENDAR_LISTS, dayOffs: [], ...context },
    knownArtists: [{ id: 'ana', name: 'Ana', isActive: true }],
  });
}

/** A Monday at ten, on which Ana works and whoever else is booked or away. */
function summary(
  bookings: AgendaBooking[],
  context: Partial<AgendaContext> = {},
  options: Partial<Parameters<typeof daySummary>[0]> = {},
) {
  return daySummary({
    timeline: timelineOf(bookings, context),
    date: MONDAY,
    today: MONDAY,
    nowMinutes: 600,
    businessHours: HOURS,
    recentBookings: bookings,
    visible: null,
    ownOnly: false,
    ownEmployeeId: 'ana',
    ...options,
  });
}

const away = (employeeId: string | null, startTime: string | null = null, endTime: string | null = null) => ({
  id: `${employeeId}${startTime}`,
  type: 'holiday',
  date: MONDAY,
  description: null,
  employeeId,
  startTime,
  endTime,
});

const ownHours = (startTime: string, endTime: string) => ({
  id: 'own',
  employeeId: 'ana',
  date: MONDAY,
  dayOfWeek: null,
  startTime,
  endTime,
});

test.each<[string, string[], Partial<AgendaContext>, number | null]>([
  ['overlaps count once', ['10:00-11:00', '10:30-12:00'], {}, 120 / 540],
  ['bookings after hours count', ['10:00-11:00', '10:30-12:00', '19:00-20:00'], {}, 180 / 540],
  ['a break shortens the day', ['10:00-12:00'], { dayOffs: [away('ana', '12:00', '15:00')] }, 120 / 360],
  ['own hours hold instead', ['10:00-11:00'], { workOverrides: [ownHours('10:00', '14:00')] }, 60 / 240],
  [
    'own hours hold though the business is closed',
    ['10:00-11:00'],
    { workOverrides: [ownHours('10:00', '14:00')], dayOffs: [away(null)] },
    60 / 240,
  ],
  ['more is booked than there is time', ['10:00-14:00'], { dayOffs: [away('ana', '09:00', '17:00')] }, 1],
  ['nobody works', [], { dayOffs: [away('ana')] }, null],
])('how full the day is when %s', (_when, hours, context, expected) => {
  expect(
    summary(
      hours.map((time) => agendaBooking(time, time)),
      context,
    ).occupancy,
  ).toBe(expected);
});

test.each<[string, string[], BookingStatus, string | null, number, boolean]>([
  ['that has begun', ['09:55-10:30', '10:00-10:20'], 'confirmed', '09:55-10:30', 0, true],
  ['that ends first', ['11:15-12:00', '11:15-11:45'], 'scheduled', '11:15-11:45', 75, false],
  ['that is not over', ['09:00-10:00'], 'scheduled', null, 0, false],
  ['that nobody has marked', ['11:00-12:00'], 'completed', null, 0, false],
])('next comes the booking %s', (_which, hours, status, id, startsIn, inProgress) => {
  const { next } = summary(hours.map((time) => agendaBooking(time, time, { status })));
  expect(next && { ...next, booking: next.booking.id }).toEqual(id && { booking: id, startsIn, inProgress });
});

test('unmarked are the bookings of seven days that are over, the latest first', () => {
  const on = (date: string, hours: string, changes?: Partial<AgendaBooking>) =>
    agendaBooking(`${date.slice(5)} ${hours}`, hours, { date, ...changes });
  const { unmarked } = summary([
    on('2026-02-23', '10:00-11:00'),
    on('2026-02-24', '10:00-11:00'),
    on('2026-03-01', '20:00-21:00', { status: 'completed' }),
    on('2026-03-01', '20:00-21:00', { status: 'confirmed' }),
    on(MONDAY, '08:00-09:00'),
    on(MONDAY, '09:00-10:00'),
    on(MONDAY, '09:00-10:01'),
  ]);
  expect(unmarked.map(({ id }) => id)).toEqual([
    '03-02 09:00-10:00',
    '03-02 08:00-09:00',
    '03-01 20:00-21:00',
    '02-24 10:00-11:00',
  ]);
});

test('those who see only themselves are told when they are free, the others who is away', () => {
  const bookings = ['10:29-12:00', '12:30-13:00'].map((time) => agendaBooking(time, time));
  const dayOffs = [away(null, '08:00', '10:00'), away('bea'), away(null, '17:00', '18:00')];
  const told = (ownOnly: boolean, now: string) =>
    summary(bookings, { dayOffs }, { ownOnly, nowMinutes: toMinutes(now) }).notices.map(
      ({ kind, start, end, ...rest }) => [kind, toTime(start), toTime(end), ...Object.values(rest)].join(' '),
    );
  expect(told(true, '10:00')).toEqual(['free 12:00 12:30', 'free 13:00 17:00']);
  expect(told(false, '09:59')).toEqual([
    'closed 08:00 10:00 false',
    'absent 08:00 20:00 bea true',
    'closed 17:00 18:00 false',
  ]);
  expect(told(false, '10:00')).toHaveLength(2);
});

test('another day tells nothing that hangs on the time of day', () => {
  const bookings = [agendaBooking('a', '11:00-12:00'), agendaBooking('b', '08:00-09:00')];
  expect(summary(bookings, { dayOffs: [away('bea')] }, { today: '2026-03-01' })).toEqual({
    count: 2,
    occupancy: 120 / 540,
    next: null,
    upcoming: [],
    unmarked: [],
    notices: [],
  });
});

test('of the marked bookings some didn’t come, and the services given most often come first', () => {
  const given = (serviceIds: string, changes?: Partial<AgendaBooking>) =>
    [...serviceIds].map((serviceId, index) =>
      agendaBooking(serviceId + index, '10:00-11:00', { serviceId, status: 'completed', ...changes }),
    );
  const counts = (bookings: AgendaBooking[]) => todayCounts(timelineOf(bookings));
  expect(
    counts([...given('aaa'), ...given('a', { status: 'no-show' }), ...given('a', { status: 'cancelled' })]),
  ).toEqual({ scheduled: 4, completed: 3, noShowRate: 0.25 });
  expect(counts(given('a', { status: 'scheduled' })).noShowRate).toBeNull();

  const bookings = [
    ...given('ebbbacccdd'),
    ...given('eeee', { date: '2026-02-28' }),
    ...given('eeee', { employeeId: 'bea' }),
  ];
  const top = topServicesOfMonth({ bookings, today: '2026-03-02', visible: new Set(['ana']) });
  expect(top.map(({ serviceId, count }) => serviceId + count)).toEqual(['b3', 'c3', 'd2', 'a1']);
});

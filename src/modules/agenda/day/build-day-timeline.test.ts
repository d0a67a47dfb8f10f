import { type AgendaContext, NO_CALENDAR_LISTS } from '#/modules/agenda/calendar/agenda-context';
import type { AgendaBooking, DayOff, WorkOverride } from '#/modules/agenda/records/types';
import { agendaBooking } from '#/testing/agenda-booking';

import { buildDayTimeline } from './build-day-timeline';

const MONDAY = '2026-03-02';
const HOURS = {
  startTime: '09:00',
  endTime: '19:00',
  slotIntervalMinutes: 15,
  bookingWindowMonths: 3,
  allowsMultipleBookings: false,
  maxBookingsPerRequest: 1,
  maxBookingsForNewClients: 1,
};

function dayWith(
  bookings: AgendaBooking[],
  context: Partial<AgendaContext> = {},
  options: Partial<Parameters<typeof buildDayTimeline>[0]> = {},
) {
  return buildDayTimeline({
    date: MONDAY,
    bookings,
    visible: null,
    ownEmployeeId: null,
    knownArtists: [],
    context: { ...NO_CALENDAR_LISTS, businessHours: HOURS, dayOffs: [], ...context },
    ...options,
  });
}

const dayOff = (id: string, employeeId: string | null, hours?: [string, string]): DayOff => ({
  id,
  employeeId,
  type: 'holiday',
  date: MONDAY,
  description: id,
  startTime: hours?.[0] ?? null,
  endTime: hours?.[1] ?? null,
});

const override = (employeeId: string, startTime: string, endTime: string): WorkOverride => ({
  id: `${employeeId}${startTime}`,
  employeeId,
  date: null,
  dayOfWeek: 1,
  startTime,
  endTime,
});

const viewRange = (startTime: string, endTime: string, ...daysOfWeek: number[]) => ({
  daysOfWeek,
  startTime,
  endTime,
});

test.each<[string, Partial<AgendaContext>, string[], [number, number]]>([
  ['nothing is known', { businessHours: null }, [], [480, 1200]],
  [
    'the business opens between',
    { businessHours: { ...HOURS, startTime: '09:30', endTime: '17:15' } },
    [],
    [540, 1080],
  ],
  ['bookings lie outside', {}, ['07:10-07:40', '23:10-23:50'], [420, 1440]],
  [
    'its weekday has hours',
    { viewRanges: [viewRange('08:00', '12:00', 1), viewRange('15:00', '20:00', 1, 2)] },
    [],
    [480, 1200],
  ],
  ['only other weekdays have hours', { viewRanges: [viewRange('06:00', '23:00', 0, 2)] }, [], [540, 1140]],
])('a day shows the hours that it needs when %s', (_when, context, hours, [start, end]) => {
  const bookings = hours.map((time) => agendaBooking(time, time));
  expect(dayWith(bookings, context).axis).toEqual({ start, end });
});

test.each<[string, string[], string[]]>([
  ['overlap through another', ['10:00-11:00', '10:30-11:30', '11:00-12:00'], ['0/2', '1/2', '0/2']],
  ['touch', ['10:00-11:00', '11:00-12:00'], ['0/1', '0/1']],
  [
    'begin while a long one runs',
    ['11:00-11:30', '09:00-13:00', '12:00-12:30', '13:00-14:00'],
    ['0/2', '1/2', '1/2', '0/1'],
  ],
  [
    'begin together',
    ['10:00-12:00', '10:00-11:00', '10:00-11:30', '11:00-12:00'],
    ['0/3', '1/3', '2/3', '0/3'],
  ],
])('bookings that %s get lanes', (_how, hours, lanes) => {
  const { blocks } = dayWith(hours.map((time) => agendaBooking(time, time)));
  expect(blocks.map(({ lane, lanes: count }) => `${lane}/${count}`)).toEqual(lanes);
});

test('a visit joins where it goes on with the same artist, and counts its bookings with all of them', () => {
  const { blocks } = dayWith([
    agendaBooking('second', '11:00-12:00', { bookingGroupId: 'visit' }),
    agendaBooking('first', '10:00-11:00', { bookingGroupId: 'visit' }),
    agendaBooking('other', '09:00-10:00'),
    agendaBooking('after a pause', '12:30-13:00', { bookingGroupId: 'visit' }),
    agendaBooking('with Bea', '12:00-13:00', { bookingGroupId: 'visit', employeeId: 'bea' }),
    agendaBooking('tomorrow', '13:00-14:00', { bookingGroupId: 'visit', date: '2026-03-03' }),
  ]);
  expect(
    blocks.map(({ booking, column, visitSize, joinsPrevious, joinsNext }) => [
      booking.id,
      column,
      visitSize,
      joinsPrevious,
      joinsNext,
    ]),
  ).toEqual([
    ['other', 0, 1, false, false],
    ['first', 0, 4, false, true],
    ['second', 0, 4, true, false],
    ['after a pause', 0, 4, false, false],
    ['with Bea', 1, 4, false, false],
  ]);
});

test('columns: oneself, then by name, then who has no name; only who may be seen', () => {
  const bookings = ['unknown', 'gone', 'ana'].map((id) =>
    agendaBooking(id, '10:00-11:00', { employeeId: id }),
  );
  const context = { dayOffs: [dayOff('off', 'away')], workOverrides: [override('late', '12:00', '20:00')] };
  expect(dayWith(bookings, context).columns).toEqual(['unknown', 'gone', 'ana', 'away', 'late']);

  const knownArtists = [
    { id: 'zoe', name: 'Zoe', isActive: true },
    { id: 'gone', name: 'Eva', isActive: false },
    { id: 'idle', name: 'Idle', isActive: false },
    { id: 'bea', name: 'Bea', isActive: true },
  ];
  const known = { knownArtists, ownEmployeeId: 'zoe' };
  expect(dayWith(bookings, {}, known).columns).toEqual(['zoe', 'bea', 'gone', 'unknown', 'ana']);

  const visible = new Set(['ana', 'zoe']);
  const limited = dayWith(bookings, context, { ...known, visible });
  expect(limited.columns).toEqual(['zoe', 'ana']);
  expect(limited.blocks.map(({ booking }) => booking.id)).toEqual(['ana']);
});

test('own hours shade the rest of the day and put absences aside', () => {
  const context = {
    dayOffs: [dayOff('ana', 'ana'), dayOff('bea', 'bea', ['10:00', '12:00']), dayOff('all', null)],
    weeklyClosures: [
      { id: 'early', dayOfWeek: 1, employeeId: null, startTime: '07:00', endTime: '10:00' },
      { id: 'tuesday', dayOfWeek: 2, employeeId: null, startTime: null, endTime: null },
    ],
    workOverrides: [
      override('ana', '14:00', '16:00'),
      override('ana', '07:00', '08:00'),
      override('ana', '12:00', '13:00'),
    ],
  };
  const { columns, absences } = dayWith([], context);
  expect(columns).toEqual(['ana', 'bea']);
  expect(absences).toEqual([
    {
      key: 'off-all',
      dayOffId: 'all',
      column: null,
      start: 540,
      end: 1140,
      description: 'all',
      except: ['ana'],
    },
    {
      key: 'closure-early',
      dayOffId: null,
      column: null,
      start: 420,
      end: 600,
      description: null,
      except: ['ana'],
    },
    { key: 'off-bea', dayOffId: 'bea', column: 1, start: 600, end: 720, description: 'bea' },
    ...[
      { key: 'off-hours-ana-0', start: 540, end: 720 },
      { key: 'off-hours-ana-1', start: 780, end: 840 },
      { key: 'off-hours-ana-2', start: 960, end: 1140 },
    ].map((band) => ({ ...band, dayOffId: null, column: 0, description: null, kind: 'off-hours' })),
  ]);
  const plain = dayWith([], { ...context, workOverrides: [] }).absences;
  expect(plain.map((band) => 'except' in band)).toEqual([false, false, false, false]);
});

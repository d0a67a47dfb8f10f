/*
 * Checks the schedule rules as pure functions: which input is valid, which bookings a change would
 * hit, and in what order absences, closures and own hours are listed. Most cases run over one
 * shared list of bookings around a fixed today, so the expected ids depend on its dates, times and
 * artists. A booking added there can change the results of several tests. The expected order
 * matters too: some rules keep the order of the input, others sort by date and start.
 */
import type { AbsenceInput, DayOff, WorkOverride } from '#/modules/agenda/records/types';
import { agendaBooking } from '#/testing/agenda-booking';
import { toTime } from '#/ui/format/times';

import {
  bookingsInsideAbsence,
  dayOffsOfMonth,
  isAbsenceIn,
  validAbsenceDays,
  validAbsenceHours,
} from './absences';
import {
  bookingsOutsideBusinessHours,
  closedRanges,
  validBusinessHours,
  validHoursRange,
} from './business-hours';
import { bookingsInsideWeeklyClosure, closuresByWeekday } from './weekly-closures';
import {
  bookingsOnWorkOverrideDays,
  bookingsOutsideWorkOverride,
  validWorkOverride,
  workOverridesToShow,
} from './work-overrides';

const TODAY = '2026-03-02';
/**
 * Reduces results to ids, so that a failing test shows readable names and the order is compared as
 * well.
 */
const idsOf = (items: readonly { id: string }[]) => items.map(({ id }) => id);

/** Today is a Monday. The names tell the day, the artist and the start. */
const BOOKINGS = [
  agendaBooking('next mon ana 9', '09:00-10:00', { date: '2026-03-09' }),
  agendaBooking('mon ana 13', '13:30-15:00'),
  agendaBooking('mon bea 12', '12:00-13:00', { employeeId: 'bea' }),
  agendaBooking('mon ana 11', '11:00-13:00'),
  agendaBooking('cancelled', '11:00-13:00', { status: 'cancelled' }),
  agendaBooking('last mon', '11:00-13:00', { date: '2026-02-23' }),
  agendaBooking('tue ana 9', '09:00-10:00', { date: '2026-03-03' }),
  agendaBooking('tue ana 11', '11:00-12:00', { date: '2026-03-03' }),
];

/**
 * A text as day makes an override for that date, a number one for that weekday, and the other
 * field stays null, as a valid override needs. The artist is ana unless a test spreads another
 * over it.
 */
const override = (id: string, day: string | number, startTime: string, endTime: string): WorkOverride => ({
  id,
  employeeId: 'ana',
  startTime,
  endTime,
  date: typeof day === 'string' ? day : null,
  dayOfWeek: typeof day === 'number' ? day : null,
});

// Both times null means whole days; one null alone is refused. An absence may end at 24:00, but
// must last longer than nothing.
test.each([
  [null, null, true],
  ['10:00', '10:15', true],
  ['10:00', '24:00', true],
  ['10:00', '10:00', false],
  ['10:00', null, false],
  [null, '10:00', false],
])('an absence from %s to %s: %s', (startTime, endTime, valid) => {
  expect(validAbsenceHours({ startTime, endTime })).toBe(valid);
});

// Both ends count: 2024 is a leap year, so the longest span accepted here has 366 days, and one
// day more is refused. An end before the start is refused too.
test.each([
  [null, true],
  ['2024-01-01', true],
  ['2024-12-31', true],
  ['2025-01-01', false],
  ['2023-12-31', false],
])('an absence from 1 January 2024 until %s: %s', (untilDate, valid) => {
  expect(validAbsenceDays({ date: '2024-01-01', untilDate })).toBe(valid);
});

// Ranges that only touch don't overlap: from 12:00 to 13:30 leaves out the booking that starts at
// 13:30 and Tuesday's that ends at 12:00. The last day counts, and the ids keep the order of the
// list instead of being sorted.
test.each<[Partial<AbsenceInput>, string[]]>([
  [{}, ['mon ana 13', 'mon bea 12', 'mon ana 11']],
  [{ employeeId: 'ana', startTime: '13:00', endTime: '14:00' }, ['mon ana 13']],
  [{ employeeId: 'ana', startTime: '12:00', endTime: '13:30', untilDate: '2026-03-03' }, ['mon ana 11']],
  [
    { employeeId: 'ana', date: '2026-03-03', untilDate: '2026-03-09' },
    ['next mon ana 9', 'tue ana 9', 'tue ana 11'],
  ],
])('the absence %j covers %j', (changes, ids) => {
  // A whole day today for the whole business; each case changes only what it names.
  const absence = { employeeId: null, type: 'holiday', date: TODAY, startTime: null, endTime: null };
  expect(
    idsOf(bookingsInsideAbsence({ ...absence, description: null, untilDate: null, ...changes }, BOOKINGS)),
  ).toEqual(ids);
});

test('the server has an absence once it has all of its days', () => {
  const fields = { employeeId: 'ana', type: 'holiday', startTime: null, endTime: null, description: null };
  // The server keeps one record for each day, so an absence of two days is two records. Their ids
  // are their dates here.
  const stored = ['2026-03-02', '2026-03-03'].map((date) => ({ ...fields, id: date, date }));
  const isStored = (id: string | null, changes: Partial<AbsenceInput>) =>
    isAbsenceIn(stored, id, { ...fields, date: TODAY, untilDate: null, ...changes });
  // The 2nd and 3rd are stored, so an absence until the 3rd is there; until the 4th one day is
  // missing.
  expect(isStored(null, { untilDate: '2026-03-03' })).toBe(true);
  expect(isStored(null, { untilDate: '2026-03-04' })).toBe(false);
  expect(isStored(null, { description: 'new' })).toBe(false);
  // With an id, only that record counts: the one of the 3rd doesn't match an absence on the 2nd.
  expect([isStored(TODAY, {}), isStored('2026-03-03', {})]).toEqual([true, false]);
});

test("a month's absences: by date, the business first, whole days first", () => {
  const dayOff = (id: string, date: string, employeeId: string | null, startTime: string | null = null) =>
    ({ id, date, employeeId, startTime }) as DayOff;
  const dayOffs = [
    dayOff('bea', '2025-03-05', 'bea'),
    dayOff('afternoon', '2025-03-05', null, '14:00'),
    dayOff('closed', '2025-03-05', null),
    dayOff('ana', '2025-03-04', 'ana'),
    dayOff('april', '2025-04-05', null),
    dayOff('last year', '2024-03-05', null),
  ];
  const listed = (who: string, visible: string[] | null = null) =>
    idsOf(dayOffsOfMonth(dayOffs, '2025-03', who, visible && new Set(visible)));
  // The date leads, so ana's on the 4th comes before the closure on the 5th. April and the same
  // month of last year stay out.
  expect(listed('all')).toEqual(['ana', 'closed', 'afternoon', 'bea']);
  // The visible artists limit only the artists' absences; those of the business stay.
  expect(listed('all', ['bea'])).toEqual(['closed', 'afternoon', 'bea']);
  expect([listed('business'), listed('ana'), listed('ana', [])]).toEqual([
    ['closed', 'afternoon'],
    ['ana'],
    [],
  ]);
});

test('a weekly closure hits the bookings to come on its weekday', () => {
  const closure = { dayOfWeek: 1, employeeId: null, startTime: null, endTime: null };
  const hit = (changes: object) =>
    idsOf(bookingsInsideWeeklyClosure({ ...closure, ...changes }, BOOKINGS, TODAY));
  // Sorted by date and start, unlike the absences above. Last Monday's booking is past and the
  // cancelled one takes no slot, so neither is hit.
  expect(hit({})).toEqual(['mon ana 11', 'mon bea 12', 'mon ana 13', 'next mon ana 9']);
  // The booking from 11:00 to 13:00 ends just as the closure starts, so it isn't hit.
  expect(hit({ employeeId: 'ana', startTime: '13:00', endTime: '20:00' })).toEqual(['mon ana 13']);
  expect(hit({ dayOfWeek: 5 })).toEqual([]);
  const week = closuresByWeekday([
    { ...closure, id: 'a', employeeId: 'ana' },
    { ...closure, id: 'b' },
  ]);
  // The week starts on Monday, so Sunday, which is 0, comes last. Days without closures are listed
  // too.
  expect(week.map(({ dayOfWeek }) => dayOfWeek)).toEqual([1, 2, 3, 4, 5, 6, 0]);
  expect(idsOf(week[0]?.closures ?? [])).toEqual(['b', 'a']);
});

/**
 * Valid as it stands, so that each case below fails only through the field that it changes.
 */
const HOURS = {
  startTime: '09:00',
  endTime: '18:00',
  slotIntervalMinutes: 15,
  bookingWindowMonths: 3,
  allowsMultipleBookings: true,
  maxBookingsPerRequest: 2,
  maxBookingsForNewClients: 2,
};

// Unlike absences, business hours can't end at 24:00. The booking window takes 24 months but
// neither 0 nor 25, and where several bookings are allowed, a maximum of 1 for a request is
// refused.
test.each([
  [{ endTime: '23:59', bookingWindowMonths: 24 }, true],
  [{ endTime: '24:00' }, false],
  [{ endTime: '09:00' }, false],
  [{ slotIntervalMinutes: 20 }, false],
  [{ bookingWindowMonths: 0 }, false],
  [{ bookingWindowMonths: 25 }, false],
  [{ maxBookingsPerRequest: 1 }, false],
  [{ maxBookingsForNewClients: 0 }, false],
])('business hours with %j: %s', (changes, valid) => {
  expect(validBusinessHours({ ...HOURS, ...changes })).toBe(valid);
});

test('hours for booking need a weekday and a use; own hours a date or a weekday', () => {
  const range = {
    daysOfWeek: [1],
    startTime: '09:00',
    endTime: '12:00',
    appliesToCalendarView: false,
    appliesToBooking: true,
  };
  expect(validHoursRange(range)).toBe(true);
  expect(validHoursRange({ ...range, daysOfWeek: [] })).toBe(false);
  // The calendar use is already off, so without booking the range has no use left.
  expect(validHoursRange({ ...range, appliesToBooking: false })).toBe(false);

  const weekly = override('1', 1, '09:00', '12:00');
  // Only the first is valid: the second has a date and a weekday, the third has neither, and the
  // last ends at 24:00.
  const valid = [
    weekly,
    { ...weekly, date: TODAY },
    { ...weekly, dayOfWeek: null },
    { ...weekly, endTime: '24:00' },
  ];
  expect(valid.map(validWorkOverride)).toEqual([true, false, false, false]);
});

test('artists take no bookings while the business is closed, unless they have hours of their own', () => {
  const range = { id: 'r', appliesToCalendarView: true, appliesToBooking: true };
  // Tuesday's ranges stand in the wrong order on purpose, and Monday's isn't for booking, so it
  // must not open anything.
  const hoursRanges = [
    { ...range, daysOfWeek: [2], startTime: '15:00', endTime: '18:00' },
    { ...range, daysOfWeek: [2, 3], startTime: '10:00', endTime: '12:00' },
    { ...range, daysOfWeek: [1], startTime: '06:00', endTime: '23:00', appliesToBooking: false },
  ];
  const lists = { hoursRanges, businessHours: HOURS, workOverrides: [override('1', 1, '07:00', '08:00')] };
  const closed = (date: string, employeeId: string) =>
    closedRanges(date, employeeId, lists).map(({ start, end }) => `${toTime(start)}-${toTime(end)}`);
  // No range for booking covers Monday, so bea follows the business hours from 09:00 to 18:00.
  expect(closed(TODAY, 'bea')).toEqual(['00:00-09:00', '18:00-24:00']);
  // Her own Monday hours take ana out of this altogether, even though they end at 08:00.
  expect(closed(TODAY, 'ana')).toEqual([]);
  // Those hours don't hold on Tuesday, so the two ranges replace the business hours and the gap
  // between them is closed as well.
  expect(closed('2026-03-03', 'ana')).toEqual(['00:00-10:00', '12:00-15:00', '18:00-24:00']);
  expect(closedRanges(TODAY, 'bea', { ...lists, hoursRanges: [], businessHours: null })).toEqual([]);
});

test('narrower business hours leave bookings outside, except where other hours hold', () => {
  const outside = (hours: object, weekdays: number[] = [], overrides: WorkOverride[] = []) => {
    const range = {
      id: 'r',
      daysOfWeek: weekdays,
      startTime: '08:00',
      endTime: '20:00',
      appliesToCalendarView: true,
    };
    // The second range covers Monday and Tuesday but isn't for booking. If it counted, the
    // bookings at 9 would never be reported.
    const ranges = [
      { ...range, appliesToBooking: true },
      { ...range, daysOfWeek: [1, 2], appliesToBooking: false },
    ];
    return idsOf(
      bookingsOutsideBusinessHours({ ...HOURS, ...hours }, HOURS, BOOKINGS, ranges, overrides, TODAY),
    );
  };
  expect(outside({ startTime: '10:00' })).toEqual(['tue ana 9', 'next mon ana 9']);
  expect(outside({ startTime: '08:00', endTime: '14:00' })).toEqual(['mon ana 13']);
  expect(outside({ startTime: '10:00' }, [2])).toEqual(['next mon ana 9']);
  // The booking at 9 lies outside these own hours too, but that day no longer depends on the
  // business hours, so their change doesn't hit it.
  expect(outside({ startTime: '10:00' }, [], [override('o', '2026-03-09', '12:00', '13:00')])).toEqual([
    'tue ana 9',
  ]);
});

test('bookings that are already outside stay out of it when the hours only widen', () => {
  // From 20:00 it is outside both the old end at 18:00 and the new one at 19:00, so the change
  // isn't what leaves it out.
  const late = [agendaBooking('late', '20:00-21:00')];
  expect(bookingsOutsideBusinessHours({ ...HOURS, endTime: '19:00' }, HOURS, late, [], [], TODAY)).toEqual(
    [],
  );
});

test('own hours that move or go leave bookings outside those that remain', () => {
  const monday = override('monday', 1, '10:00', '14:00');
  const afternoon = override('afternoon', TODAY, '14:00', '16:00');
  const { id: _id, ...tuesday } = override('', 2, '10:00', '14:00');
  const moved = (overrides: WorkOverride[]) =>
    idsOf(bookingsOutsideWorkOverride(tuesday, monday, overrides, BOOKINGS, TODAY));
  // Monday loses its only own hours, so all of ana's bookings there are left out; on Tuesday the
  // one at 9 starts before 10:00. Bea's booking isn't touched.
  expect(moved([monday])).toEqual(['mon ana 11', 'mon ana 13', 'tue ana 9', 'next mon ana 9']);
  expect(moved([monday, override('more', 1, '09:00', '13:30')])).toEqual(['mon ana 13', 'tue ana 9']);

  const added = (input: WorkOverride, overrides: WorkOverride[]) =>
    idsOf(bookingsOutsideWorkOverride(input, null, overrides, BOOKINGS, TODAY));
  expect(added(afternoon, [])).toEqual(['mon ana 11', 'mon ana 13']);
  // Hours that meet are merged: 10:00-14:00 and 14:00-16:00 together hold the booking from 13:30
  // to 15:00, which neither holds alone.
  expect(added(afternoon, [monday])).toEqual([]);

  const deleted = (overrides: WorkOverride[]) =>
    idsOf(bookingsOnWorkOverrideDays(monday, overrides, BOOKINGS, TODAY));
  expect(deleted([monday])).toEqual(['mon ana 11', 'mon ana 13', 'next mon ana 9']);
  // What remains until 13:00 still holds the bookings at 11 and at 9, but not the one from 13:30.
  expect(deleted([monday, override('early', 1, '08:00', '13:00')])).toEqual(['mon ana 13']);
});

test('own hours are listed by artist, the weekdays before the dates to come', () => {
  const overrides = [
    { ...override('stranger', 1, '09:00', '12:00'), employeeId: 'stranger' },
    override('later', '2026-03-20', '09:00', '12:00'),
    override('today', TODAY, '09:00', '12:00'),
    override('yesterday', '2026-03-01', '09:00', '12:00'),
    override('sunday', 0, '09:00', '12:00'),
    override('saturday pm', 6, '15:00', '18:00'),
    override('saturday', 6, '09:00', '12:00'),
    { ...override('bea', 1, '09:00', '12:00'), employeeId: 'bea' },
  ];
  // Artists missing from the given ids come last. Saturday precedes Sunday as the week starts on
  // Monday, the start time decides within a day, and today still counts as to come.
  expect(idsOf(workOverridesToShow(overrides, ['bea', 'ana'], TODAY))).toEqual([
    'bea',
    'saturday',
    'saturday pm',
    'sunday',
    'today',
    'later',
    'stranger',
  ]);
});

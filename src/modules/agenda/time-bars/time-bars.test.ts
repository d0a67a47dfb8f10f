import { agendaBooking } from '#/testing/agenda-booking';
import { toMinutes, toTime } from '#/ui/format/times';
import { isBlockedOnBar, isFull } from '#/ui/time-slider/time-bar';

import { absenceBar } from './range-bar';
import { snapToSlot } from './slots';
import { busyRanges, startConflicts, timeBar } from './start-bar';

const DAY = { start: 540, end: 1080 };

test('a bar has the starts that fit into the day; others may lie between them', () => {
  const bar = timeBar(DAY, 50, []);
  expect(bar).toEqual({ min: 540, max: 1020, step: 15, blocked: [], latestStart: 1030 });
  const conflicts = (time: string) => startConflicts(toMinutes(time), 50, bar, []);
  expect(['08:45', '09:00', '17:10', '17:15'].map(conflicts)).toEqual([true, false, false, true]);

  expect(timeBar({ start: 540, end: 600 }, 60, [])).toMatchObject({ min: 540, max: 540 });
  expect(timeBar({ start: 540, end: 600 }, 70, [])).toBeNull();
  expect(startConflicts(540, 70, null, [])).toBe(true);
});

test('busy are the bookings and absences of the artist, and those of the business that spare nobody', () => {
  const band = { key: '', dayOffId: null, description: null };
  const busy = busyRanges(
    'ana',
    [
      agendaBooking('own', '10:00-11:00'),
      agendaBooking('cancelled', '12:00-13:00', { status: 'cancelled' }),
      agendaBooking('other', '13:00-14:00', { employeeId: 'bea' }),
    ],
    {
      columns: ['bea', 'ana'],
      absences: [
        { ...band, column: 1, start: 840, end: 900 },
        { ...band, column: 0, start: 900, end: 960 },
        { ...band, column: null, start: 960, end: 1020, except: ['ana'] },
        { ...band, column: null, start: 1050, end: 1080, except: ['bea'] },
      ],
    },
  );
  const bar = timeBar(DAY, 30, busy);
  expect(bar?.blocked.map(({ from, to }) => `${toTime(from)}-${toTime(to)}`)).toEqual([
    '09:45-10:45',
    '13:45-14:45',
    '17:15-17:30',
  ]);
  expect([busy, [DAY]].map((taken) => isFull(timeBar(DAY, 30, taken)!))).toEqual([false, true]);
  const blocked = (time: string) => bar && isBlockedOnBar(toMinutes(time), bar);
  expect(['09:30', '09:45', '10:45', '11:00'].map(blocked)).toEqual([false, true, true, false]);
  expect([570, 575, 660].map((start) => startConflicts(start, 30, bar, busy))).toEqual([false, true, false]);
});

test.each([
  ['10:23', 30, '10:00'],
  ['19:59', 30, '19:30'],
  ['07:50', 30, '08:00'],
  ['10:23', 0, '10:20'],
])('a tap at %s with slots of %d minutes means %s', (time, interval, slot) => {
  expect(toTime(snapToSlot(toMinutes(time), { start: 480, end: 1200 }, interval))).toBe(slot);
});

test('a bar for a range shows what is busy within its window', () => {
  const busy = [
    { start: 660, end: 720 },
    { start: 600, end: 660 },
    { start: 500, end: 560 },
    { start: 1200, end: 1260 },
  ];
  expect(absenceBar({ start: 540, end: 1200 }, busy)).toEqual({
    min: 540,
    max: 1200,
    step: 15,
    latestStart: 1185,
    blocked: [
      { from: 540, to: 560 },
      { from: 600, to: 720 },
    ],
  });
  expect(absenceBar({ start: 540, end: 550 }, [])).toBeNull();
});

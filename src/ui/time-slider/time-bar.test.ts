import { toMinutes, toTime } from '#/ui/format/times';

import { minuteAt, offsetOf, snapToBar, stepOnBar, type TimeBar } from './time-bar';
import { moveEnd, stepEnd, type TimeRange } from './time-range';

const BAR: TimeBar = { min: 540, max: 1020, step: 15, blocked: [], latestStart: 1030 };

test('sliders snap to the nearest step, and step off a minute that is none', () => {
  expect([547, 547.5, 2000, 0].map((minute) => snapToBar(minute, BAR))).toEqual([540, 555, 1020, 540]);
  expect([547, 555, 1020, null].map((minute) => stepOnBar(minute, 1, BAR))).toEqual([555, 570, 1020, 540]);
  expect([562, 555, 540, null].map((minute) => stepOnBar(minute, -1, BAR))).toEqual([555, 540, 540, 540]);
});

test('a place on the track is a step of the bar, also before the track is measured and on a bar of one start', () => {
  expect([-20, 100, 500].map((offset) => minuteAt(offset, BAR, 480))).toEqual([540, 645, 1020]);
  expect([0, 780, 1439].map((minute) => offsetOf(minute, BAR, 480))).toEqual([0, 240, 480]);
  expect(minuteAt(100, BAR, 0)).toBe(540);
  const single = { ...BAR, max: 540 };
  expect([minuteAt(480, single, 480), offsetOf(540, single, 480)]).toEqual([540, 0]);
});

const DAY: TimeBar = { min: 0, max: 1425, step: 15, blocked: [], latestStart: 1425 };

function rangeOf(text: string): TimeRange {
  const [start = 0, end = 0] = text.split('-').map(toMinutes);
  return { start, end };
}

const textOf = ({ start, end }: TimeRange) => `${toTime(start)}-${toTime(end)}`;

test.each([
  ['09:00-23:59', 'start', '08:07', '08:00-23:59'],
  ['10:10-12:00', 'end', '12:38', '10:10-12:45'],
  ['10:10-12:00', 'end', '09:00', '10:10-10:30'],
  ['10:10-12:00', 'start', '15:00', '11:45-12:00'],
  ['00:00-00:10', 'start', '05:00', '00:00-00:10'],
] as const)('%s with its %s at %s is %s: the other end stays', (range, end, minute, moved) => {
  expect(textOf(moveEnd(rangeOf(range), end, toMinutes(minute), DAY))).toBe(moved);
});

test.each([
  ['10:00-12:00', 'start', 1, '10:15-12:00'],
  ['11:45-12:00', 'start', 1, '11:45-12:00'],
  ['11:50-12:00', 'start', 1, '11:50-12:00'],
  ['00:00-12:00', 'start', -1, '00:00-12:00'],
  ['10:00-10:15', 'end', -1, '10:00-10:15'],
  ['09:00-23:59', 'end', 1, '09:00-23:59'],
  ['09:00-23:59', 'end', -1, '09:00-23:44'],
] as const)(
  '%s with its %s moved by a step of %d is %s, and never moves the other way',
  (range, end, direction, moved) => {
    expect(textOf(stepEnd(rangeOf(range), end, direction, DAY))).toBe(moved);
  },
);

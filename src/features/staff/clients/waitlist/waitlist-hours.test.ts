/*
 * Checks the hours proposed for a wait, written as clock times: an ordinary day, a day partly
 * over, and choices that the day has or lacks.
 */
import { toMinutes, toTime } from '#/ui/format/times';

import { waitlistHours } from './waitlist-hours';

/**
 * "09:00-20:00" becomes 540 to 1200.
 */
function rangeOf(text: string) {
  const [start = 0, end = 0] = text.split('-').map(toMinutes);
  return { start, end };
}

// At 10:07, minute 607, the next quarter is 615, or 10:15. At 10:15 sharp it is 10:30, as the
// start must lie ahead. Late in the day the last quarter is kept, so the range is never empty.
test.each([
  ['09:00-20:00', null, null, '09:00-20:00'],
  ['09:00-20:00', '10:07', null, '10:15-20:00'],
  ['09:00-20:00', '10:15', null, '10:30-20:00'],
  ['09:00-20:00', '07:00', null, '09:00-20:00'],
  ['09:00-20:00', '21:00', null, '19:45-20:00'],
  ['09:00-24:00', null, null, '09:00-23:59'],
  ['09:00-24:00', '23:50', null, '23:45-23:59'],
  ['09:00-20:00', '10:07', '09:00-20:00', '09:00-20:00'],
  ['09:00-17:00', null, '12:00-18:00', '09:00-17:00'],
  ['10:00-20:00', null, '09:00-18:00', '10:00-20:00'],
])('on a day of %s, at %s and with %s chosen, it is %s', (day, now, chosen, expected) => {
  const { start, end } = waitlistHours(
    rangeOf(day),
    now ? toMinutes(now) : null,
    chosen ? rangeOf(chosen) : null,
  );
  expect(`${toTime(start)}-${toTime(end)}`).toBe(expected);
});

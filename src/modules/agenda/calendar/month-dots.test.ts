import type { EntryType } from '#/modules/agenda/access/agenda-filter';
import type { AgendaArtist, WeeklyClosure } from '#/modules/agenda/records/types';
import { agendaBooking } from '#/testing/agenda-booking';

import { buildMonthDots, selectedDayForMonth } from './month-dots';

const artist = (id: string, isActive = true) => ({ id, isActive, color: `#${id}` }) as AgendaArtist;
const closure = (dayOfWeek: number, employeeId: string | null): WeeklyClosure => ({
  id: `${dayOfWeek}${employeeId}`,
  dayOfWeek,
  employeeId,
  startTime: null,
  endTime: null,
});

/** Mondays are closed, on Tuesdays Ana is away; on Monday the 2nd two artists are booked, on the 4th four. */
function marchOf(types: EntryType[], visible: Set<string> | null = null, artists = ['ana', 'bea']) {
  const dots = buildMonthDots({
    year: 2026,
    month: 2,
    visible,
    types: new Set(types),
    bookings: [
      agendaBooking('1', '10:00-11:00', { status: 'cancelled' }),
      agendaBooking('2', '11:00-12:00', { employeeId: 'unknown' }),
      agendaBooking('3', '12:00-13:00'),
      ...['ana', 'bea', 'eva', 'zoe'].map((employeeId) =>
        agendaBooking(employeeId, '10:00-11:00', { employeeId, date: '2026-03-04' }),
      ),
    ],
    context: {
      artists: [...artists.map((id) => artist(id)), artist('gone', false)],
      dayOffs: [],
      weeklyClosures: [closure(1, null), closure(2, 'ana')],
    },
  });
  const textOf = (date: string) =>
    dots
      .get(date)
      ?.map((dot) => (dot.kind === 'artist' ? (dot.color ?? 'plain') : dot.kind))
      .join(' ');
  return ['2026-03-02', '2026-03-30', '2026-03-31', '2026-03-04', '2026-03-05'].map(textOf);
}

test.each<[string, Parameters<typeof marchOf>, (string | undefined)[]]>([
  ['both types', [['appointment', 'off']], ['off appointment', 'off', 'off', 'appointment', undefined]],
  ['bookings', [['appointment']], ['#ana plain', undefined, undefined, 'overflow', undefined]],
  ['absences', [['off']], ['#ana #bea', '#ana #bea', '#ana', undefined, undefined]],
  ['absences without artists', [['off'], null, []], ['off', 'off', 'plain', undefined, undefined]],
  ['what concerns Bea', [['off'], new Set(['bea'])], ['#bea', '#bea', undefined, undefined, undefined]],
  ['nothing', [[]], [undefined, undefined, undefined, undefined, undefined]],
])('the dots of a month that shows %s', (_what, settings, dots) => {
  expect(marchOf(...settings)).toEqual(dots);
});

test('another month selects today, or its first day', () => {
  expect(selectedDayForMonth({ year: 2026, month: 4 }, '2026-05-14')).toBe('2026-05-14');
  expect(selectedDayForMonth({ year: 2025, month: 4 }, '2026-05-14')).toBe('2025-05-01');
});

import { execFileSync } from 'node:child_process';

import { dayLabel, longDayLabel, monthLabel, monthTitle, weekdayLabels } from './date-labels';

test.each([
  ['es', 'Lunes, 5 ene', 'Lunes, 5 de enero', 'Enero 2026', 'Enero de 2026', 'Dom'],
  ['en', 'Monday, Jan 5', 'Monday, January 5', 'January 2026', 'January 2026', 'Sun'],
  ['fr', 'Lundi 5 janv.', 'Lundi 5 janvier', 'Janvier 2026', 'Janvier 2026', 'Dim'],
])('labels in "%s"', (locale, day, longDay, title, month, sunday) => {
  expect(dayLabel('2026-01-05', locale)).toBe(day);
  expect(longDayLabel('2026-01-05', locale)).toBe(longDay);
  expect(dayLabel('soon', locale)).toBe('—');
  expect(dayLabel('2026-01-05', locale, true)).toMatch(/2026$/);
  expect(monthTitle({ year: 2026, month: 0 }, locale)).toBe(title);
  expect(monthLabel('2026-01', locale)).toBe(month);
  expect(weekdayLabels(locale)).toHaveLength(7);
  expect(weekdayLabels(locale)[0]).toBe(sunday);
});

// A process keeps the time zone that it started with.
test.each(['America/Bogota', 'Pacific/Auckland'])('dates and times stay what they are in %s', (timeZone) => {
  const script = `
    const { toIsoDate } = require('./calendar');
    const { dayLabel, monthLabel } = require('./date-labels');
    const { timeOf } = require('./times');
    console.log([
      toIsoDate(new Date(2026, 0, 5, 0, 30)),
      toIsoDate(new Date(2026, 0, 5, 23, 30)),
      dayLabel('2026-01-01', 'en'),
      monthLabel('2026-01-01', 'en'),
      timeOf(30, 'es'),
      timeOf(1410, 'en'),
    ].join('|'))`;
  const output = execFileSync(process.execPath, ['--import', 'tsx', '--eval', script], {
    cwd: __dirname,
    env: { ...process.env, TZ: timeZone },
    encoding: 'utf8',
  });
  expect(output.trim()).toBe('2026-01-05|2026-01-05|Thursday, Jan 1|January 2026|00:30|11:30 PM');
});

import { execFileSync } from 'node:child_process';

import { formatVisitDate, formatVisitDateShort, formatVisitInstant, formatVisitTime } from './visit-dates';

const now = new Date(2026, 1, 28, 23, 30);

test.each([
  ['2026-02-28', 'es', 'Hoy', 'Hoy'],
  ['2026-03-01', 'es', 'Mañana', 'Mañana'],
  ['2026-03-05', 'en', 'Thursday 5 Mar', 'Thu 5 Mar'],
  ['2027-03-05', 'en', 'Friday 5 Mar 2027', 'Fri 5 Mar 2027'],
  ['2026-09-02', 'es', 'miércoles 2 sep', 'mié 2 sep'],
  ['2026-09-02', 'fr', 'mercredi 2 sep', 'mer 2 sep'],
  ['soon', 'es', '—', '—'],
])('the date %s in "%s"', (date, language, long, short) => {
  expect(formatVisitDate(date, now, language)).toBe(long);
  expect(formatVisitDateShort(date, now, language)).toBe(short);
});

test.each([
  ['00:05', '12:05 am'],
  ['09:30', '9:30 am'],
  ['12:00', '12:00 pm'],
  ['13:45', '1:45 pm'],
])('the time %s is written %s', (time, text) => {
  expect(formatVisitTime(time)).toBe(text);
});

test('an instant is written on the device’s clock', () => {
  const tomorrowAtNine = new Date(2026, 2, 1, 9).toISOString();
  expect(formatVisitInstant(tomorrowAtNine, now, 'es')).toBe('Mañana, 9:00 am');
  expect(formatVisitInstant('soon', now, 'es')).toBe('—');
});

// A process keeps the time zone that it started with.
test.each(['America/Bogota', 'Pacific/Auckland'])('a date is the same day in %s', (timeZone) => {
  const script = `
    const { formatVisitDate } = require('./visit-dates');
    console.log(formatVisitDate('2026-03-05', new Date(2026, 1, 1), 'en'))`;
  const output = execFileSync(process.execPath, ['--import', 'tsx', '--eval', script], {
    cwd: __dirname,
    env: { ...process.env, TZ: timeZone },
    encoding: 'utf8',
  });
  expect(output.trim()).toBe('Thursday 5 Mar');
});

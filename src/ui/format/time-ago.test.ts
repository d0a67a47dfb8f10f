import { timeAgo } from './time-ago';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const now = new Date(2026, 2, 12, 12);

test.each([
  [-HOUR, 'ahora'],
  [59 * SECOND, 'ahora'],
  [60 * SECOND, 'hace 1 min'],
  [59 * MINUTE, 'hace 59 min'],
  [HOUR, 'hace 1 h'],
  [23 * HOUR, 'hace 23 h'],
  [DAY, 'hace 1 d'],
  [7 * DAY - 1, 'hace 6 d'],
  [7 * DAY, '5 mar'],
])('%d ms ago reads "%s"', (age, text) => {
  expect(timeAgo(new Date(now.getTime() - age).toISOString(), now, 'es')).toBe(text);
});

test('what is no instant reads as nothing', () => {
  expect(timeAgo('soon', now, 'es')).toBe('');
});

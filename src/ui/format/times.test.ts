import { formatDuration, formatSlotTime } from './times';

test.each([
  ['00:05', '12:05 AM', '00:05'],
  ['9:05:00', '9:05 AM', '09:05'],
  ['12:00', '12:00 PM', '12:00'],
  ['13:30', '1:30 PM', '13:30'],
  ['soon', '—', '—'],
])('the slot %s is written %s or %s', (time, twelveHours, twentyFourHours) => {
  expect(formatSlotTime(time, '12h')).toBe(twelveHours);
  expect(formatSlotTime(time, '24h')).toBe(twentyFourHours);
});

test.each([
  [0, '0 min'],
  [45, '45 min'],
  [60, '1 h'],
  [135, '2 h 15 min'],
])('%d minutes are written "%s"', (minutes, text) => {
  expect(formatDuration(minutes)).toBe(text);
});

import { endOnSameDay, joinChoices } from './join-choices';

test.each([
  ['10:00:00', 45, '10:45:00'],
  ['10:00', 45, '10:45:00'],
  ['22:59', 59, '23:58:00'],
  ['23:00:00', 59, '23:59:59'],
  ['23:30:00', 45, '23:59:59'],
])('what begins at %s and takes %d minutes ends at %s', (time, minutes, end) => {
  expect(endOnSameDay(time, minutes)).toBe(end);
});

test.each([
  ['19:45:00', '19:45:00'],
  ['11:00:00', '11:15:00'],
])('with the day’s end at %s, the wide choice ends at %s', (dayEnd, toTime) => {
  expect(joinChoices('10:30:00', 45, dayEnd)).toEqual({
    exact: { fromTime: '10:30:00', toTime: '11:15:00' },
    range: { fromTime: '10:30:00', toTime },
  });
});

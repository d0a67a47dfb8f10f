import { dateParameter, timeParameter } from './address-parameters';

test('an address names dates and times that exist', () => {
  const dates = ['2026-02-28', '2028-02-29', '2026-02-29', '2026-13-45', '2026-3-1', '2026-03-01T10:00'];
  expect(dates.map(dateParameter)).toEqual(['2026-02-28', '2028-02-29', null, null, null, null]);
  expect([undefined, ['2026-03-01', '2026-03-02']].map(dateParameter)).toEqual([null, null]);
  const times = ['00:00', '23:59', '24:00', '99:99', '9:00', '10:00:00', undefined];
  expect(times.map(timeParameter)).toEqual(['00:00', '23:59', null, null, null, null, null]);
});

import {
  canGoNextMonth,
  daysBetween,
  monthGrid,
  monthOf,
  nextDateOn,
  shiftDate,
  shiftMonth,
} from './calendar';

test.each([
  ['2026-12-31', 1, { year: 2027, month: 0 }],
  ['2026-01-01', -1, { year: 2025, month: 11 }],
  ['2026-03', -27, { year: 2023, month: 11 }],
])('%s shifted by %d months', (date, count, month) => {
  expect(shiftMonth(monthOf(date), count)).toEqual(month);
});

test('a calendar ends with the last month of the booking window', () => {
  const today = new Date(2026, 10, 30);
  const canGoFrom = (year: number, month: number) => canGoNextMonth({ year, month }, today, 2);
  expect([canGoFrom(2026, 10), canGoFrom(2026, 11), canGoFrom(2027, 0)]).toEqual([true, true, false]);
  expect(canGoNextMonth({ year: 2026, month: 10 }, today, 0)).toBe(false);
});

test('weeks start on Sunday and are filled up with empty cells', () => {
  const september = monthGrid(2026, 8);
  expect(september).toHaveLength(5);
  expect(september[0]).toEqual([
    null,
    null,
    '2026-09-01',
    '2026-09-02',
    '2026-09-03',
    '2026-09-04',
    '2026-09-05',
  ]);
  expect(september[4]?.slice(2)).toEqual(['2026-09-29', '2026-09-30', null, null, null]);
  expect(monthGrid(2026, 1)).toHaveLength(4);
  expect(monthGrid(2026, 7)).toHaveLength(6);
});

test('weeks may start on Monday', () => {
  const march = monthGrid(2026, 2, 1);
  expect(march).toHaveLength(6);
  expect(march[0]).toEqual([null, null, null, null, null, null, '2026-03-01']);
  expect(monthGrid(2027, 1, 1)).toHaveLength(4);
});

test.each([
  ['2025-03-30', 1, '2025-03-31'],
  ['2025-03-31', -31, '2025-02-28'],
  ['2026-12-31', 1, '2027-01-01'],
])('%s shifted by %d days', (date, days, shifted) => {
  expect(shiftDate(date, days)).toBe(shifted);
  expect(daysBetween(date, shifted)).toBe(days + 1);
});

test('the next Monday is today on a Monday', () => {
  expect(nextDateOn(1, '2026-03-02')).toBe('2026-03-02');
  expect(nextDateOn(1, '2026-03-03')).toBe('2026-03-09');
});

import { agendaBooking } from '#/testing/agenda-booking';

import { estimatedCommission, projection } from './earnings-projection';
import { monthOf, weekOf } from './finance-periods';
import { comparisonBars, goalProgress, paymentMix, pctChange, topDebts } from './finance-rules';
import { CashBreakdownDtoSchema } from './finance-schemas';

test.each([
  ['2024-06-05', '2024-06-03', '2024-06-09', '2024-06-01', '2024-06-30'],
  ['2024-06-09', '2024-06-03', '2024-06-09', '2024-06-01', '2024-06-30'],
  ['2024-06-10', '2024-06-10', '2024-06-16', '2024-06-01', '2024-06-30'],
  ['2026-01-01', '2025-12-29', '2026-01-04', '2026-01-01', '2026-01-31'],
  ['2024-02-10', '2024-02-05', '2024-02-11', '2024-02-01', '2024-02-29'],
])('%s lies in the week %s to %s and the month %s to %s', (date, monday, sunday, first, last) => {
  expect(weekOf(date)).toEqual({ from: monday, to: sunday });
  expect(monthOf(date)).toEqual({ from: first, to: last });
});

test.each([
  [150, 100, 50],
  [100, 0, null],
  [0, 100, -100],
  [10, -10, -200],
  [2.5, 100, -97],
  [99.9, 100, 0],
  [undefined, 100, null],
])('%s after %s is a change of %s percent', (current, previous, change) => {
  expect(pctChange(current, previous)).toBe(change);
});

test.each([
  [50, 100, { current: 0.5, previous: 1, change: -50 }],
  [-20, 40, { current: 0, previous: 1, change: -150 }],
  [0, 0, { current: 0, previous: 0, change: null }],
])('%s after %s is drawn as %j', (current, previous, bars) => {
  expect(comparisonBars(current, previous)).toEqual(bars);
});

test('a day’s takings are shared out among what was paid; the net follows when the ledger leaves it out', () => {
  const day = CashBreakdownDtoSchema.parse({ cash: 30, card: 70, credit: 0, total: 100, adjustment: -5 });
  expect(day.netTotal).toBe(95);
  expect(paymentMix(day)).toEqual([
    { kind: 'cash', amount: 30, share: 0.3 },
    { kind: 'card', amount: 70, share: 0.7 },
  ]);
  expect(paymentMix({ ...day, cash: 0, card: -1 })).toEqual([]);
});

test('the three that are owed most come first', () => {
  const balances = [10, -5, 40, 25, 30].map((balance) => ({ partyId: null, partyName: '', balance }));
  expect(topDebts(balances).map(({ balance }) => balance)).toEqual([40, 30, 25]);
});

test.each([
  [1000, 250, 0.25],
  [1000, 2000, 1],
  [1000, -100, -0.1],
  [0, 250, null],
  [null, 250, null],
  [1000, undefined, null],
])('with a goal of %s, %s earned are %s of it', (goal, earned, progress) => {
  expect(goalProgress(goal, earned)).toBe(progress);
});

const share = { priceOverride: null, commissionType: 'percentage', commissionValue: 10 } as const;

test.each([
  [share, 33.33, 3.33],
  [{ ...share, priceOverride: 20 }, 33.33, 2],
  [{ ...share, commissionType: 'fixed' as const, commissionValue: 5 }, null, 5],
  [{ ...share, commissionValue: null }, 30, 0],
  [undefined, 30, 0],
])('the terms %j give of %s a commission of %s', (terms, price, commission) => {
  expect(estimatedCommission(terms, price)).toBe(commission);
});

test('what an artist will earn counts the bookings of their own that stand', () => {
  const ask = {
    today: '2026-03-04',
    employeeId: 'ana',
    catalogPrice: () => 30,
    services: [{ ...share, serviceId: 'cut' }],
  };
  const bookings = [
    agendaBooking('earlier', '10:00-11:00'),
    agendaBooking('later', '10:00-11:00', { date: '2026-03-31', status: 'confirmed' }),
    agendaBooking('next', '10:00-11:00', { date: '2026-04-01' }),
    agendaBooking('done', '11:00-12:00', { status: 'completed' }),
    agendaBooking('other', '11:00-12:00', { employeeId: 'eva' }),
  ];
  expect(projection({ ...ask, bookings: [], earnings: null })).toEqual({
    week: 0,
    month: 0,
    scheduledThisMonth: 0,
  });
  const earnings = { today: 0, thisWeek: 100, thisMonth: 200, previousWeek: 0, previousMonth: 0 };
  expect(projection({ ...ask, bookings, earnings })).toEqual({
    week: 103,
    month: 206,
    scheduledThisMonth: 2,
  });
});

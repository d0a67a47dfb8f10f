import type { AgendaBooking } from '#/modules/agenda';
import { agendaBooking } from '#/testing/agenda-booking';

import { billingVisits, pendingToBill } from './billing-visits';
import { applyRowEdit, buildChargeRows, isInvalidChargeRow, remainingToPay } from './charge-rows';
import { amountToCollect, chargeStateOf, visitChargeEntry, visitChargeState } from './charge-state';
import { commissionExceedsCharge, commissionNote } from './commissions';
import { addPaymentLine, checkPayment, defaultPayments, type PaymentLine } from './payments';

const charged = (totalCharged: number, remainingBalance: number, ...chargedBookingIds: string[]) => ({
  transactionId: 't',
  totalCharged,
  totalPaid: totalCharged - remainingBalance,
  remainingBalance,
  chargedBookingIds,
});
const booking = (id: string, changes: Partial<AgendaBooking> = {}) =>
  agendaBooking(id, '10:00-11:00', { bookingGroupId: 'visit', ...changes });
const cashOf = (...amounts: (number | null)[]): PaymentLine[] =>
  amounts.map((amount) => ({ method: 'cash', amount }));

test.each([
  ['nothing is charged', null, [], 'none', 80, 2],
  ['all is paid', charged(80, 0, 'a', 'b'), [], 'paid', 0, 0],
  ['something is owed', charged(80, 20, 'a', 'b'), [], 'pending', 20, 2],
  ['next to nothing is owed', charged(80, 0.0005, 'a', 'b'), [], 'paid', 0, 0],
  ['a service came later', charged(50, 0, 'a'), [], 'pending', 30, 1],
  ['a service came later and something is owed', charged(50, 10, 'a'), [], 'pending', 40, 2],
  ['the later service is a no-show', charged(50, 0, 'a'), [{ status: 'no-show' }], 'paid', 0, 0],
  ['it was free', charged(0, 0, 'a', 'b'), [], 'paid', 0, 0],
  ['half of it was free, the other half is not charged', charged(0, 0, 'a'), [], 'none', 30, 1],
  ['nobody came', null, [{ status: 'no-show' }, { status: 'cancelled' }], 'none', 0, 0],
] as const)('a visit when %s', (_case, status, changes, state, toCollect, toBill) => {
  const bookings = [
    booking('a', { price: 60, finalPrice: 50, ...changes[1] }),
    booking('b', { price: 30, ...changes[0] }),
  ];
  expect(visitChargeState(status, bookings)).toBe(state);
  expect(amountToCollect(status, bookings)).toBe(toCollect);
  const statusOf = () => status;
  const visits = billingVisits(bookings, '2026-03-02', statusOf);
  expect(visits).toMatchObject([{ state }]);
  expect(pendingToBill(visits, statusOf)).toBe(toBill);
});

test('the visits of a day come by their first booking, then by name', () => {
  const visits = billingVisits(
    [
      booking('late', { startTime: '12:00', bookingGroupId: 'b', clientName: 'Bea' }),
      booking('early', { startTime: '09:00', bookingGroupId: 'b', clientName: 'Bea' }),
      booking('zoe', { startTime: '09:00', bookingGroupId: 'z', clientName: 'Zoe', status: 'cancelled' }),
      booking('ana', { startTime: '09:00', bookingGroupId: 'a', clientName: 'ana' }),
      booking('other day', { date: '2026-03-03' }),
    ],
    '2026-03-02',
    () => undefined,
  );
  expect(visits.map(({ clientName }) => clientName)).toEqual(['ana', 'Bea', 'Zoe']);
  expect(visits[1]).toMatchObject({ startTime: '09:00', bookings: [{ id: 'early' }, { id: 'late' }] });
  expect(visits.map(({ chargeable }) => chargeable)).toEqual([true, true, false]);
  expect(chargeStateOf(charged(0, 5))).toBe('none');
});

test.each([
  ['2026-03-01', 'none', true, { show: true, cashToday: true }],
  ['2026-03-02', 'none', true, { show: true, cashToday: false }],
  ['2026-03-02', 'none', false, { show: false, cashToday: false }],
  ['2026-03-03', 'none', true, { show: false, cashToday: true }],
  ['2026-03-03', 'unread', true, { show: false, cashToday: true }],
  ['2026-03-01', 'unread', true, { show: true, cashToday: true }],
  ['2026-03-03', 'paid', true, { show: true, cashToday: true }],
] as const)('a visit of %s that is %s leads to its charge', (visitDate, state, anyChargeable, entry) => {
  const visit = { state, anyChargeable, visitDate, today: '2026-03-02' };
  expect(visitChargeEntry({ ...visit, canBill: true })).toEqual(entry);
  expect(visitChargeEntry({ ...visit, canBill: false }).show).toBe(false);
});

test('the rows of a charge carry the usual terms until they are edited', () => {
  const rows = buildChargeRows({
    bookings: [
      booking('b', { startTime: '11:00', finalPrice: 0, serviceId: 'new', description: '' }),
      booking('a', { price: 40 }),
      booking('gone', { status: 'cancelled' }),
    ],
    services: [{ id: 'cut', name: 'Corte', shortCode: 'CO' }],
    artistServices: () => [
      { serviceId: 'cut', commissionType: 'percentage', commissionValue: 45 },
      { serviceId: 'new', commissionType: 'fixed', commissionValue: null },
    ],
    artistName: () => 'Ana',
    chargedBookingIds: new Set(['b']),
  });
  const [cut, free] = rows;
  if (!cut || !free) throw new Error('rows are missing');
  expect(cut).toMatchObject({
    bookingId: 'a',
    chargedAmount: 40,
    description: 'CO · Ana',
    commissionValue: 45,
  });
  expect(free).toMatchObject({
    chargedAmount: 0,
    serviceShortCode: '—',
    description: '',
    alreadyCharged: true,
  });
  expect(free).toMatchObject({ commissionType: 'percentage', commissionValue: 0, usualCommission: null });

  const note = (row: typeof cut) =>
    commissionNote(row, (type, value) => `$$${value} ${type}`, '{current}/{usual}');
  expect([note(cut), note({ ...free, commissionValue: 9 })]).toEqual([null, null]);
  const fixed = applyRowEdit(cut, { amount: '1.000,5', commissionType: 'fixed' }, 'dot_thousands');
  expect(note(fixed)).toBe('$$45 fixed/$$45 percentage');
  expect(fixed.chargedAmount).toBe(1000.5);
  expect(remainingToPay(charged(10, 4), [fixed, free])).toBe(1004.5);
  expect(remainingToPay(charged(10, -5), [free])).toBe(0);

  expect(applyRowEdit(free, { amount: 'x' }, 'dot_thousands')).toBe(free);
  const edited = (edit: object) => applyRowEdit(cut, edit, 'dot_thousands');
  expect(isInvalidChargeRow(edited({ amount: 'x' }))).toBe(true);
  expect(isInvalidChargeRow(edited({ commissionValue: '100,01' }))).toBe(true);
  const loss = edited({ commissionType: 'fixed', commissionValue: '100,01' });
  expect([isInvalidChargeRow(loss), commissionExceedsCharge(loss)]).toEqual([false, true]);
});

test('a commission that nobody knows has to be typed, unless it was charged before', () => {
  const rows = buildChargeRows({
    bookings: [booking('a'), booking('b', { startTime: '11:00' })],
    services: [],
    artistServices: () => null,
    artistName: () => 'Ana',
    chargedBookingIds: new Set(['b']),
  });
  expect(rows.map(({ commissionValue }) => commissionValue)).toEqual([NaN, 0]);
  const typed = applyRowEdit(rows[0]!, { commissionValue: '0' }, 'dot_thousands');
  expect([...rows, typed].map(isInvalidChargeRow)).toEqual([true, false, false]);
});

test.each([
  [[], 80, { kind: 'none' }],
  [[0], 80, { kind: 'short', covered: 0, missing: 80 }],
  [[80, null], 80, { kind: 'short', covered: 0, missing: 80 }],
  [[79.99], 80, { kind: 'short', covered: 79.99, missing: 0.01 }],
  [[80], 80.0009, { kind: 'exact' }],
  [[33.33, 33.33, 33.34], 100, { kind: 'exact' }],
  [[80.01], 80, { kind: 'over', by: 0.01 }],
])('payments of %j against %d', (amounts, due, check) => {
  expect(checkPayment(cashOf(...amounts), due)).toEqual(check);
});

test('a new payment line takes the next method and what is missing', () => {
  let lines = defaultPayments(30);
  expect(defaultPayments(0)).toEqual([]);
  lines = addPaymentLine(lines, 50);
  expect(lines).toEqual([...cashOf(30), { method: 'card', amount: 20 }]);
  lines = addPaymentLine(lines, 80);
  expect(lines.at(-1)).toEqual({ method: 'credit', amount: 30 });
  expect(addPaymentLine(lines, 80).at(-1)).toEqual({ method: 'cash', amount: null });
});

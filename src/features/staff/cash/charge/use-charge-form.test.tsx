import { act, renderHook } from '@testing-library/react-native';

import type { ChargeStatus } from '#/modules/cash';
import { agendaBooking } from '#/testing/agenda-booking';

import type { BillingContext } from './use-billing-context';
import { useChargeForm } from './use-charge-form';

const NOT_CHARGED: ChargeStatus = {
  transactionId: null,
  totalCharged: 0,
  totalPaid: 0,
  remainingBalance: 0,
  chargedBookingIds: [],
};
const context: BillingContext = {
  services: [],
  artists: [],
  offering: [],
  artistServices: () => [],
  artistName: () => 'Ana',
  serviceName: () => 'Corte',
  shortCode: () => 'CO',
};

const onChange = jest.fn();

function form({ status = NOT_CHARGED, prices = [50, 30] } = {}) {
  const bookings = prices.map((price, index) => agendaBooking(`${index}`, '10:00-11:00', { price }));
  return renderHook(() =>
    useChargeForm({ bookings, status, context, numberFormat: 'dot_thousands', onChange }),
  ).result;
}

test('the payment follows the price until it is typed', () => {
  const result = form();
  expect(result.current.lines).toEqual([{ method: 'cash', text: '80' }]);
  act(() => result.current.edit('0', { amount: '60' }));
  expect(result.current.payments).toEqual([{ method: 'cash', amount: 90 }]);
  act(() => result.current.setLines([{ method: 'card', text: '90' }]));
  act(() => result.current.edit('0', { amount: '50' }));
  expect(result.current).toMatchObject({ check: { kind: 'over', by: 10 }, canCharge: false });
});

test('a price that can’t be read reaches no total, and holds the charge up', () => {
  const result = form();
  act(() => result.current.edit('0', { amount: '' }));
  expect(result.current).toMatchObject({ total: null, remaining: null, check: null, canCharge: false });
});

test('what is given away after all needs no payment, whatever was chosen before', () => {
  const result = form({ prices: [50] });
  act(() => result.current.setLines([{ method: 'card', text: '50' }]));
  act(() => result.current.edit('0', { amount: '0' }));
  expect(result.current).toMatchObject({ remaining: 0, payments: [], canCharge: true });
});

test('a change of the visit leads from the review back to the form', () => {
  const visit = (...prices: number[]) => ({
    bookings: prices.map((price, index) => agendaBooking(`${index}`, '10:00-11:00', { price })),
    status: NOT_CHARGED,
    context,
    numberFormat: 'dot_thousands' as const,
    onChange,
  });
  onChange.mockClear();
  const { result, rerender } = renderHook(useChargeForm, { initialProps: visit(50) });
  act(() => result.current.review());
  expect(result.current.isReviewing).toBe(true);
  // A colleague adds a service.
  rerender(visit(50, 30));
  expect(result.current.isReviewing).toBe(false);
  expect(onChange).toHaveBeenCalledTimes(1);

  act(() => result.current.review());
  act(() => result.current.edit('0', { description: 'Largo' }));
  expect(result.current.isReviewing).toBe(false);
  act(() => result.current.setLines([]));
  expect(onChange).toHaveBeenCalledTimes(4);
});

test('a balance without a service that could be charged can’t be paid here', () => {
  const status = { ...NOT_CHARGED, totalCharged: 50, remainingBalance: 50, chargedBookingIds: ['gone'] };
  expect(form({ status, prices: [] }).current).toMatchObject({ lines: [], hasNothingToRegister: true });
});

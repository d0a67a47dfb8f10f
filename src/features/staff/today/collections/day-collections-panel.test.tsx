import { fireEvent, render, screen } from '@testing-library/react-native';

import { billingVisits, type ChargeStatus, dayCollections } from '#/modules/cash';
import { agendaBooking } from '#/testing/agenda-booking';

import { DayCollectionsPanel } from './day-collections-panel';

const NOW = 10 * 60;
const PAID = { transactionId: 't', totalCharged: 30, totalPaid: 30, remainingBalance: 0 };

/** Visits of one service each, of which some are paid; null when nobody knows. */
function show(hours: string[], paid: string[] | null = [], props = {}) {
  const bookings = hours.map((time) => agendaBooking(time, time, { clientName: time.slice(0, 5) }));
  const statusOf =
    paid &&
    ((id: string): ChargeStatus | null => (paid.includes(id) ? { ...PAID, chargedBookingIds: [id] } : null));
  const onOpen = jest.fn();
  render(
    <DayCollectionsPanel
      collections={dayCollections(billingVisits(bookings, '2026-03-02', statusOf), NOW, statusOf)}
      nowMinutes={NOW}
      money={(amount) => `$ ${amount}`}
      serviceName={() => 'Corte'}
      artistName={() => 'Marta'}
      onOpen={onOpen}
      {...props}
    />,
  );
  return onOpen;
}

test('the visits of the day stand before and after the clock, each as far from it as it is', () => {
  const onOpen = show(['09:15-09:45', '10:00-10:30', '11:30-12:00', '12:00-13:00'], ['12:00-13:00']);
  const rows = ['09:15', '10:00', '11:30'].map((name) => screen.getByLabelText(`Cobrar · ${name}`));
  expect(screen.getAllByLabelText(/^Cobrar · /)).toEqual(rows);
  expect(screen.getByText('Ahora · 10:00')).toBeTruthy();
  expect(screen.getAllByText(/^(hace|en) /).map(({ children }) => children.join(''))).toEqual([
    'hace 45 min',
    'en 1 h 30 min',
  ]);
  expect(screen.getByText('Esperado del día $ 120')).toBeTruthy();
  fireEvent.press(rows[1]!);
  expect(onOpen).toHaveBeenCalledWith(expect.objectContaining({ startTime: '10:00', amount: 30 }));
});

test('visits of which nobody knows whether they are paid have no amounts, but lead to their charge', () => {
  const onOpen = show(['09:15-09:45', '11:30-12:00'], null, { onRetry: jest.fn() });
  expect(screen.queryByText(/\$|^(hace|en) |Ya pasó|Próximos|Todo cobrado/)).toBeNull();
  expect(screen.getByTestId('day-collections-overdue')).toHaveTextContent('Vencido—');
  expect(screen.getByRole('button', { name: 'Intentar de nuevo' })).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Cobrar · 09:15'));
  expect(onOpen).toHaveBeenCalledWith(expect.objectContaining({ startTime: '09:15' }));
});

test.each<[string, string[], string[], object, string | null]>([
  ['nobody comes', [], [], {}, 'No hay cobros hoy'],
  ['everybody has paid', ['09:00-10:00'], ['09:00-10:00'], {}, 'Todo cobrado por ahora'],
  ['nothing could be read', [], [], { offline: true }, null],
])('when %s, the panel says no more than is known', (_case, hours, paid, props, text) => {
  show(hours, paid, props);
  const found = screen.queryByText(/^(No hay cobros|Todo cobrado)/);
  expect(found && found.children.join('')).toBe(text);
});

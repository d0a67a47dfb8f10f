import { bookingStatusIcon } from './booking-status-icon';

test('what a booking came to says more than a payment, and a payment more than its plain status', () => {
  const icons = (isCharged: boolean) =>
    (['no-show', 'cancelled', 'completed', 'confirmed', 'scheduled'] as const).map((status) =>
      bookingStatusIcon(status, isCharged),
    );
  expect(icons(true)).toEqual(['🚫', '❌', '💰', '💰', '💰']);
  expect(icons(false)).toEqual(['🚫', '❌', '🏁', '✅', null]);
});

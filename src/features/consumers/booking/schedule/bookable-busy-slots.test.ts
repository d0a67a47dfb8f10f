import { bookableBusySlots } from './bookable-busy-slots';

test('of today, taken times that have come are left out', () => {
  const slots = ['09:00', '10:30', '10:31', '19:00'].map((time) => ({ time, available: time === '09:00' }));
  const now = new Date(2027, 2, 5, 10, 30);
  const shown = bookableBusySlots(slots, '2027-03-05', now);
  expect(shown.map(({ time }) => time)).toEqual(['09:00', '10:31', '19:00']);
  expect(bookableBusySlots(slots, '2027-03-06', now)).toEqual(slots);
});

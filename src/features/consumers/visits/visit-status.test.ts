import { displayStatus, isConfirmationOpen } from './visit-status';

const now = new Date(2026, 2, 5, 0, 30);

test.each([
  ['pending', '2026-03-04', 'past'],
  ['pending', '2026-03-05', 'pending'],
  ['confirmed', '2026-03-04', 'confirmed'],
] as const)('a visit that is %s for %s shows as %s', (status, date, shown) => {
  expect(displayStatus(status, date, now)).toBe(shown);
});

test.each([
  [null, true],
  [now.toISOString(), true],
  [new Date(now.getTime() + 1).toISOString(), false],
  ['soon', false],
])('with a confirmation from %s, it is open: %s', (confirmationOpensAt, isOpen) => {
  expect(isConfirmationOpen({ confirmationOpensAt }, now)).toBe(isOpen);
});

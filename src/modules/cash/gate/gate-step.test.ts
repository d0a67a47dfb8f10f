import { blocksScreen, type CashGateStep, countDifference, isLeftToOthers } from './gate-step';

const date = '2026-02-28';
const sessionId = 's';

test.each<[CashGateStep, boolean, { billing?: boolean; close?: boolean }]>([
  [{ kind: 'bill-pending', date, count: 1 }, true, { billing: true }],
  [{ kind: 'close-prior', date, sessionId }, true, { close: true }],
  // Today's books stay closed for everybody, whoever may open them again.
  [{ kind: 'reopen-today', sessionId }, true, {}],
  [{ kind: 'open-today' }, true, {}],
  [{ kind: 'auto-close-prior', sessionId, counted: 0 }, false, {}],
  [{ kind: 'clear' }, false, {}],
])('%j holds up those who can settle it', (step, blocks, needed) => {
  expect(blocksScreen(step, null)).toBe(blocks);
  const access = { billing: false, close: false };
  expect(isLeftToOthers(step, { ...access, ...needed })).toBe(false);
  expect(isLeftToOthers(step, access)).toBe('billing' in needed || 'close' in needed);
});

test('whoever bills the day that the gate names is let through', () => {
  const step: CashGateStep = { kind: 'bill-pending', date, count: 1 };
  expect([blocksScreen(step, date), blocksScreen(step, '2026-03-01')]).toEqual([false, true]);
});

test.each([
  [95, 100, -5],
  [100, 100.004, 0],
  [100, null, null],
])('%d counted where %d is expected differ by %d', (counted, expected, difference) => {
  expect(countDifference(counted, expected)).toBe(difference);
});

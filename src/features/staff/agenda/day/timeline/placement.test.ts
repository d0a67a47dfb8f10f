import { columnsShare } from './placement';

test.each([
  [360, 4, true],
  [800, 5, true],
  [790, 5, false],
])('on a width of %i, %i columns share it: %s', (width, count, isShared) => {
  expect(columnsShare(width, count)).toBe(isShared);
});

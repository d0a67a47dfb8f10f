import { narrowBy } from './bar-sizes';

test.each([
  ['by a fraction of the window', 390, 4, true, 50.7],
  ['until each tab is as small as a finger', 360, 4, true, 44],
  ['not at all where even that has no room', 260, 4, true, 0],
  ['further without a raised button', 280, 4, false, 30],
])('the sides of the bar move in %s', (_, windowWidth, count, hasCenter, expected) => {
  expect(narrowBy(windowWidth, count, hasCenter)).toBeCloseTo(expected);
});

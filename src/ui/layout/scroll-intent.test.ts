import { NEW_TRACKER, scrollIntent } from './scroll-intent';

test.each([
  {
    name: 'collapses after a run down and comes back after a run up',
    offsets: [10, 30, 50, 60, 55, 30, 0],
    expected: [null, null, true, null, null, false, false],
  },
  {
    name: 'ignores the bounce past the end',
    offsets: [980, 1020, 1000, 990],
    expected: [true, null, null, null],
  },
  {
    name: 'starts anew after a jump',
    offsets: [100, 800, 810, 824, 700, 100],
    jumpLimit: 500,
    expected: [true, null, null, true, false, null],
  },
])('$name', ({ offsets, expected, jumpLimit }) => {
  let tracker = NEW_TRACKER;
  const seen = offsets.map((y) => {
    const intent = scrollIntent(tracker, y, 1000, jumpLimit);
    tracker = intent.tracker;
    return intent.collapsed;
  });
  expect(seen).toEqual(expected);
});

test('content shorter than the screen never moves the tab bar', () => {
  expect(scrollIntent(NEW_TRACKER, 60, 0)).toEqual({ tracker: NEW_TRACKER, collapsed: null });
});

import { pinchTransform } from './pinch-transform';

test('a pinch zooms where the fingers are, twice at most, and follows them', () => {
  const size = { width: 400, height: 800 };
  const start = { x: 100, y: 200 };
  const still = { size, start, focal: start };
  expect(pinchTransform({ ...still, scale: 0.5 })).toEqual({ scale: 1, translateX: 0, translateY: 0 });
  // What lies 100 to the left of the middle lies 200 to the left of it then.
  expect(pinchTransform({ ...still, scale: 3 })).toEqual({ scale: 2, translateX: 100, translateY: 200 });
  const moved = pinchTransform({ ...still, focal: { x: 110, y: 190 }, scale: 1 });
  expect(moved).toEqual({ scale: 1, translateX: 10, translateY: -10 });
});

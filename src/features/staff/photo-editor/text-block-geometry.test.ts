import { canvasSize } from './canvas-size';
import { newTextBlock, type TextBlock } from './text-block';
import { commitGesture, fitToCanvas, snapRotation } from './text-block-geometry';

const PI = Math.PI;

test.each([
  [1.55, PI / 2],
  [1.5, 1.5],
  [0.0599, 0],
  [0.06, 0.06],
  [2 * PI - 0.03, 2 * PI],
  [(3 * PI) / 2 + 0.059, (3 * PI) / 2],
])('an angle of %f snaps to %f', (angle, snapped) => {
  expect(snapRotation(angle)).toBeCloseTo(snapped, 10);
});

test.each([
  ['a post', { width: 412, height: 915 }, { top: 24, bottom: 48 }, 1, { width: 412, height: 412 }],
  ['a story', { width: 412, height: 915 }, { top: 24, bottom: 48 }, 9 / 16, { width: 412, height: 732 }],
  [
    'a story in a low window',
    { width: 360, height: 640 },
    { top: 24, bottom: 0 },
    9 / 16,
    { width: 294, height: 523 },
  ],
  [
    'a post in a wide window',
    { width: 800, height: 600 },
    { top: 0, bottom: 0 },
    1,
    { width: 508, height: 508 },
  ],
])('the canvas of %s', (_name, window, insets, aspectRatio, size) => {
  expect(canvasSize(window, insets, aspectRatio)).toEqual(size);
});

describe('a finished gesture', () => {
  const canvas = { width: 400, height: 400 };
  const block: TextBlock = { ...newTextBlock(canvas), text: 'Hola', x: 50, y: 80 };
  const commit = (movement: {
    translateX?: number;
    translateY?: number;
    scale?: number;
    rotation?: number;
  }) =>
    commitGesture({
      block,
      size: { width: 100, height: 46 },
      canvas,
      minFontSize: 14,
      maxFontSize: 96,
      translateX: 0,
      translateY: 0,
      scale: 1,
      rotation: 0,
      padding: { x: 10, y: 4 },
      ...movement,
    });

  test.each([
    [
      'moves, scales and turns',
      { translateX: 10, translateY: -20, scale: 1.2, rotation: 0.3 },
      { x: 52.5, y: 56.4375, fontSize: 38, rotation: 0.3, center: { x: 110, y: 83 } },
    ],
    [
      'keeps the centre on the canvas',
      { translateX: -130, translateY: 397 },
      { x: -50, y: 377, center: null },
    ],
    ['makes nothing too small to read', { scale: 0.2 }, { fontSize: 14 }],
    ['makes nothing larger than the largest', { scale: 3.1 }, { fontSize: 96 }],
  ])('%s', (_name, movement, result) => {
    expect(commit(movement)).toMatchObject(result);
  });
});

test('a block keeps its place on the photo when the canvas has another size', () => {
  const block = { ...newTextBlock({ width: 800, height: 800 }), x: 480, y: 200 };
  expect(fitToCanvas(block, 400)).toMatchObject({ x: 240, y: 100, fontSize: 16, canvasWidth: 400 });
  expect(fitToCanvas(block, 300).fontSize).toBe(14);
  // Nothing to do, nothing new: a new record would take the block out of the fingers.
  expect(fitToCanvas(block, 800)).toBe(block);
});

import type { Size } from './canvas-size';
import { TEXT_BLOCK_MAX_FONT_SIZE, TEXT_BLOCK_MIN_FONT_SIZE, type TextBlock } from './text-block';

export interface Point {
  x: number;
  y: number;
}

export const QUARTER_TURN = Math.PI / 2;

export function clamp(value: number, min: number, max: number): number {
  'worklet';
  return Math.min(Math.max(value, min), max);
}

/** An angle that is almost a quarter turn, or several, becomes one. */
export function snapRotation(angle: number, threshold = 0.06): number {
  'worklet';
  const nearest = Math.round(angle / QUARTER_TURN) * QUARTER_TURN;
  return Math.abs(angle - nearest) < threshold ? nearest : angle;
}

/** The top left corner of a box whose centre stays on the canvas, where a finger can reach it. */
export function keepReachable({ center, size, canvas }: { center: Point; size: Size; canvas: Size }): Point {
  return {
    x: clamp(center.x, 0, canvas.width) - size.width / 2,
    y: clamp(center.y, 0, canvas.height) - size.height / 2,
  };
}

/** The text grows, the padding doesn't. */
export function scaledSize(size: Size, factor: number, padding: Point = { x: 0, y: 0 }): Size {
  return {
    width: (size.width - 2 * padding.x) * factor + 2 * padding.x,
    height: (size.height - 2 * padding.y) * factor + 2 * padding.y,
  };
}

interface FinishedGesture {
  block: TextBlock;
  /** Of the block's box before the gesture. */
  size: Size;
  canvas: Size;
  translateX: number;
  translateY: number;
  scale: number;
  rotation: number;
  minFontSize: number;
  maxFontSize: number;
  padding?: Point;
}

/**
 * What a gesture makes of a block. `center` tells where the box belongs once its new size is known; it is null when
 * the size stays.
 */
export function commitGesture(gesture: FinishedGesture) {
  const { block, size, canvas, translateX, translateY, scale, rotation, padding } = gesture;
  const fontSize = clamp(Math.round(block.fontSize * scale), gesture.minFontSize, gesture.maxFontSize);
  const center = {
    x: block.x + size.width / 2 + translateX,
    y: block.y + size.height / 2 + translateY,
  };
  return {
    ...keepReachable({ center, size: scaledSize(size, fontSize / block.fontSize, padding), canvas }),
    fontSize,
    rotation: (block.rotation ?? 0) + rotation,
    center: fontSize === block.fontSize ? null : center,
  };
}

/** The block as it lies on a canvas of another width. */
export function fitToCanvas(block: TextBlock, canvasWidth: number): TextBlock {
  const factor = canvasWidth / (block.canvasWidth ?? canvasWidth);
  if (factor === 1) return block;
  return {
    ...block,
    x: block.x * factor,
    y: block.y * factor,
    fontSize: clamp(Math.round(block.fontSize * factor), TEXT_BLOCK_MIN_FONT_SIZE, TEXT_BLOCK_MAX_FONT_SIZE),
    canvasWidth,
  };
}

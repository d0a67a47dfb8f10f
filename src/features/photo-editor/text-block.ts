/** A piece of text on a photo. Lengths are in points, from the top left corner of the canvas. */
export interface TextBlock {
  id: string;
  text: string;
  /** The corner of its box as it lies before it is turned. */
  x: number;
  y: number;
  fontSize: number;
  /** In radians, clockwise about the box's centre. */
  rotation?: number;
  fontFamily: string;
  color: string;
  background: TextBlockBackground;
  /** Of the canvas that the lengths are meant for. On another one, the block is scaled with the photo. */
  canvasWidth?: number;
}

export type TextBlockBackground = 'none' | 'white' | 'transparent';

export const TEXT_BLOCK_PADDING_X = 10;
export const TEXT_BLOCK_PADDING_Y = 4;
export const TEXT_BLOCK_RADIUS = 8;
export const TEXT_BLOCK_DEFAULT_FONT_SIZE = 32;
export const TEXT_BLOCK_MIN_FONT_SIZE = 14;
export const TEXT_BLOCK_MAX_FONT_SIZE = 96;

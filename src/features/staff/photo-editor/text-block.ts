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

export const TEXT_BLOCK_BACKGROUNDS = ['none', 'white', 'transparent'] as const;
export type TextBlockBackground = (typeof TEXT_BLOCK_BACKGROUNDS)[number];

export const TEXT_BLOCK_PADDING_X = 10;
export const TEXT_BLOCK_PADDING_Y = 4;
export const TEXT_BLOCK_RADIUS = 8;
export const TEXT_BLOCK_DEFAULT_FONT_SIZE = 32;
export const TEXT_BLOCK_MIN_FONT_SIZE = 14;
export const TEXT_BLOCK_MAX_FONT_SIZE = 96;

/** Browsers get names of what may be there instead. */
export const TEXT_BLOCK_FONTS = [
  {
    family: 'System',
    labelKey: 'quorvane.editor.font.classic',
    weight: '800',
    android: { fontFamily: 'sans-serif-black', fontWeight: 'normal' },
    web: { fontFamily: 'System', fontWeight: '800' },
  },
  {
    family: 'AvenirNext-Heavy',
    labelKey: 'quorvane.editor.font.bold',
    weight: 'normal',
    android: { fontFamily: 'sans-serif-condensed', fontWeight: '700' },
    web: {
      fontFamily: 'AvenirNext-Heavy, "Arial Black", "Roboto Condensed", "Liberation Sans Narrow", sans-serif',
      fontWeight: '900',
    },
  },
  {
    family: 'Georgia',
    labelKey: 'quorvane.editor.font.serif',
    weight: '700',
    android: { fontFamily: 'serif', fontWeight: '700' },
    web: { fontFamily: 'Georgia, serif', fontWeight: '700' },
  },
  {
    family: 'Courier',
    labelKey: 'quorvane.editor.font.typewriter',
    weight: '700',
    android: { fontFamily: 'monospace', fontWeight: '700' },
    web: { fontFamily: 'Courier, "Courier New", monospace', fontWeight: '700' },
  },
  {
    family: 'SnellRoundhand-Bold',
    labelKey: 'quorvane.editor.font.script',
    weight: 'normal',
    android: { fontFamily: 'cursive', fontWeight: '700' },
    web: {
      fontFamily: 'SnellRoundhand-Bold, "Snell Roundhand", "Dancing Script", "Segoe Script", cursive',
      fontWeight: '700',
    },
  },
] as const;

export const TEXT_BLOCK_COLORS = [
  '#FFFFFF',
  '#000000',
  '#FF3B30',
  '#FF9500',
  '#FFE14D',
  '#34C759',
  '#32D2F5',
  '#0A84FF',
  '#AF52DE',
  '#FF2D92',
] as const;

/** An empty one, about in the middle of the canvas. */
export function newTextBlock(canvas: { width: number; height: number }): TextBlock {
  return {
    id: `text-block-${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 8)}`,
    text: '',
    x: canvas.width / 2 - 60,
    y: canvas.height / 2 - 30,
    fontSize: TEXT_BLOCK_DEFAULT_FONT_SIZE,
    rotation: 0,
    fontFamily: TEXT_BLOCK_FONTS[0].family,
    color: TEXT_BLOCK_COLORS[0],
    background: 'none',
    canvasWidth: canvas.width,
  };
}

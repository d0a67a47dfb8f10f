import { Platform, type TextStyle, type ViewStyle } from 'react-native';

import {
  TEXT_BLOCK_BACKGROUNDS,
  TEXT_BLOCK_FONTS,
  TEXT_BLOCK_PADDING_X,
  TEXT_BLOCK_PADDING_Y,
  TEXT_BLOCK_RADIUS,
  type TextBlock,
  type TextBlockBackground,
} from './text-block';

const FILLS: Record<TextBlockBackground, string> = {
  none: 'transparent',
  white: '#FFFFFF',
  transparent: 'rgba(0,0,0,0.45)',
};

export function fontStyleFor(
  family: string,
  platform: string = 'android',
): Pick<TextStyle, 'fontFamily' | 'fontWeight'> {
  const font = TEXT_BLOCK_FONTS.find((each) => each.family === family) ?? TEXT_BLOCK_FONTS[0];
  if (platform === 'android' || platform === 'web') return font[platform];
  return { fontFamily: font.family, fontWeight: font.weight };
}

/** Of what a box lies in: so wide that lines break only where the text says so. */
export function textLayerWidth(width: number): number {
  return Math.round(width * 8);
}

export function caretColorFor(background: TextBlockBackground): string {
  return background === 'white' ? '#0A84FF' : '#FFFFFF';
}

export function nextBackground(background: TextBlockBackground): TextBlockBackground {
  const next = TEXT_BLOCK_BACKGROUNDS.indexOf(background) + 1;
  return TEXT_BLOCK_BACKGROUNDS[next % TEXT_BLOCK_BACKGROUNDS.length]!;
}

export function resolveBackgroundColor(background: TextBlockBackground): string {
  return FILLS[background];
}

/** White on white would not be seen. */
export function resolveTextColor({ color, background }: Pick<TextBlock, 'color' | 'background'>): string {
  return background === 'white' && color.toUpperCase() === '#FFFFFF' ? '#000000' : color;
}

export function boxStyleOf({ background }: TextBlock): ViewStyle {
  return {
    paddingHorizontal: TEXT_BLOCK_PADDING_X,
    paddingVertical: TEXT_BLOCK_PADDING_Y,
    borderRadius: TEXT_BLOCK_RADIUS,
    backgroundColor: resolveBackgroundColor(background),
  };
}

export function textStyleOf(block: TextBlock): TextStyle {
  return {
    ...fontStyleFor(block.fontFamily, Platform.OS),
    color: resolveTextColor(block),
    fontSize: block.fontSize,
    textAlign: 'center',
  };
}

import { useWindowDimensions } from 'react-native';

import { MAX_FONT_SCALE } from '#/ui/kit/text';

export const MEDIUM_MIN_WIDTH = 600;
export const EXPANDED_MIN_WIDTH = 900;

export type WindowClass = 'compact' | 'medium' | 'expanded';

export function windowClassOf(width: number): WindowClass {
  if (width >= EXPANDED_MIN_WIDTH) return 'expanded';
  return width >= MEDIUM_MIN_WIDTH ? 'medium' : 'compact';
}

export function useWindowClass(): WindowClass {
  return windowClassOf(useWindowDimensions().width);
}

/** Whether little has room above one another: on a phone that lies on its side, or in large text on a small one. */
export function useLowWindow(): boolean {
  const { height, fontScale } = useWindowDimensions();
  return height / Math.min(fontScale, MAX_FONT_SCALE) < 500;
}

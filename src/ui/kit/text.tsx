import type { ComponentPropsWithRef } from 'react';
import { Text as PlatformText } from 'react-native';

/** The most that the system's font size setting may enlarge text. */
export const MAX_FONT_SCALE = 1.6;

export function Text(props: ComponentPropsWithRef<typeof PlatformText>) {
  return <PlatformText maxFontSizeMultiplier={MAX_FONT_SCALE} {...props} />;
}

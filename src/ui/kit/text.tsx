import type { ComponentPropsWithRef } from 'react';
import { Text as PlatformText } from 'react-native';

import { followFontSize } from './follow-font-size';

/** The most that the system's font size setting may enlarge text. */
export const MAX_FONT_SCALE = 1.6;

export function Text(props: ComponentPropsWithRef<typeof PlatformText>) {
  const maxScale = props.maxFontSizeMultiplier ?? MAX_FONT_SCALE;
  const live = props['aria-live'];
  return (
    <PlatformText
      {...props}
      maxFontSizeMultiplier={maxScale}
      // Android's texts don't know `aria-live`.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      style={followFontSize(props.style, maxScale)}
    />
  );
}

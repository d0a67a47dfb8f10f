import { type ComponentPropsWithRef, useEffect, useRef } from 'react';
import { Platform, Text as PlatformText } from 'react-native';

import { announce } from '#/platform/announce';

import { followFontSize } from './follow-font-size';

/** The most that the system's font size setting may enlarge text. */
export const MAX_FONT_SCALE = 1.6;

/** A field that gets the focus because of an error is named first, which would break the announcement off. */
const ANNOUNCE_AFTER_MS = 300;

type TextProps = ComponentPropsWithRef<typeof PlatformText>;

export function Text(props: TextProps) {
  const maxScale = props.maxFontSizeMultiplier ?? MAX_FONT_SCALE;
  const live = props['aria-live'];
  const ShownText = live && Platform.OS === 'ios' ? AnnouncedText : PlatformText;
  return (
    <ShownText
      {...props}
      maxFontSizeMultiplier={maxScale}
      // Android's texts don't know `aria-live`.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      style={followFontSize(props.style, maxScale)}
    />
  );
}

/** VoiceOver reads out by itself neither what changes nor what went wrong. */
function AnnouncedText(props: TextProps) {
  const text = [props.children].flat().join('');
  const known = useRef(props.role === 'alert' ? '' : text);
  useEffect(() => {
    if (text === known.current) return;
    const timer = setTimeout(() => {
      known.current = text;
      announce(text);
    }, ANNOUNCE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return <PlatformText {...props} />;
}

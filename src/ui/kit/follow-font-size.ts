import type { StyleProp, TextStyle } from 'react-native';

/** The style of a text that grows with the system's font size, up to `maxScale`. Phones see to it themselves. */
export function followFontSize(style: StyleProp<TextStyle>, _maxScale: number): StyleProp<TextStyle> {
  return style;
}

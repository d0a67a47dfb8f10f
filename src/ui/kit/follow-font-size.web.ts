import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { pageFontSize } from './page-font-size';

export function followFontSize(style: StyleProp<TextStyle>, maxScale: number): StyleProp<TextStyle> {
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  // React Native's types know numbers only.
  const scaled = (size: number) => pageFontSize(size, maxScale) as unknown as number;
  return [
    style,
    fontSize !== undefined && { fontSize: scaled(fontSize) },
    lineHeight !== undefined && { lineHeight: scaled(lineHeight) },
  ];
}

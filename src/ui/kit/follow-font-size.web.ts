import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

/** A browser's font size reaches a page as `rem`, which is 16 pixels unless people have chosen another one. */
export function followFontSize(style: StyleProp<TextStyle>, maxScale: number): StyleProp<TextStyle> {
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  // A length of the browser's own, which it keeps to when the setting changes.
  const scaled = (size: number) => `min(${size / 16}rem, ${size * maxScale}px)` as unknown as number;
  return [
    style,
    fontSize !== undefined && { fontSize: scaled(fontSize) },
    lineHeight !== undefined && { lineHeight: scaled(lineHeight) },
  ];
}

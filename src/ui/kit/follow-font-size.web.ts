import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { pageFontSize } from './page-font-size';

/** By what they hold: texts have few sizes, and the page takes a style that it knows faster than a new one. */
const styles = new Map<string, TextStyle>();

export function followFontSize(style: StyleProp<TextStyle>, maxScale: number): StyleProp<TextStyle> {
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  const key = [fontSize, lineHeight, maxScale].join();
  // React Native's types know numbers only.
  const scaled = (size: number) => pageFontSize(size, maxScale) as unknown as number;
  const size =
    styles.get(key) ??
    StyleSheet.create({
      size: {
        ...(fontSize !== undefined && { fontSize: scaled(fontSize) }),
        ...(lineHeight !== undefined && { lineHeight: scaled(lineHeight) }),
      },
    }).size;
  styles.set(key, size);
  return [style, size];
}

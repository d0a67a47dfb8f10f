import { Platform, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { SideScroller } from '#/ui/layout/side-scroller';
import { fontSizes, radii, spacing } from '#/ui/theme/scales';

import { TEXT_BLOCK_COLORS, TEXT_BLOCK_FONTS, type TextBlock } from './text-block';
import { fontStyleFor } from './text-block-style';

interface TextLookRowsProps {
  block: TextBlock;
  onChange: (patch: Partial<TextBlock>) => void;
}

/** The colours and the fonts that a text can take. */
export function TextLookRows({ block, onChange }: TextLookRowsProps) {
  const t = useT();
  return (
    <View style={styles.rows}>
      <SideScroller keyboardShouldPersistTaps="always" contentContainerStyle={styles.row}>
        {TEXT_BLOCK_COLORS.map((color) => {
          const isChosen = color === block.color;
          return (
            <Pressable
              key={color}
              role="radio"
              selected={isChosen}
              aria-label={color}
              onPress={() => onChange({ color })}
              testID={`text-overlay-color-${color.slice(1)}`}
              style={styles.color}
            >
              <View style={[styles.dot, { backgroundColor: color }, isChosen && styles.chosenDot]} />
            </Pressable>
          );
        })}
      </SideScroller>
      <SideScroller keyboardShouldPersistTaps="always" contentContainerStyle={styles.row}>
        {TEXT_BLOCK_FONTS.map(({ family, labelKey }) => {
          const isChosen = family === block.fontFamily;
          return (
            <Pressable
              key={family}
              role="radio"
              selected={isChosen}
              onPress={() => onChange({ fontFamily: family })}
              testID={`text-overlay-font-${family}`}
              style={[styles.font, isChosen && styles.chosenFont]}
            >
              <Text
                style={[styles.fontName, isChosen && styles.chosenName, fontStyleFor(family, Platform.OS)]}
              >
                {t(labelKey)}
              </Text>
            </Pressable>
          );
        })}
      </SideScroller>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.xs, paddingBottom: spacing.md },
  // In the middle for as long as there is room.
  row: { flexGrow: 1, justifyContent: 'center', gap: spacing.xs, paddingHorizontal: spacing.lg },
  color: { alignItems: 'center', justifyContent: 'center', borderRadius: radii.pill },
  dot: {
    width: 26,
    height: 26,
    borderRadius: radii.pill,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.6)',
  },
  chosenDot: { width: 34, height: 34, borderWidth: 3, borderColor: '#FFFFFF' },
  font: {
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderRadius: radii.pill,
    backgroundColor: 'rgba(255,255,255,0.18)',
  },
  chosenFont: { backgroundColor: '#FFFFFF' },
  fontName: { color: '#FFFFFF', fontSize: fontSizes.body },
  chosenName: { color: '#111111' },
});

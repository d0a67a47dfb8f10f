import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { keepFocus } from '#/platform/keep-focus';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

export interface FormatActions {
  /** Whether the text takes markers and bullets, or variables alone. */
  formats: boolean;
  onMarker: (marker: '*' | '_' | '~') => void;
  onBullet: () => void;
  onVariable: () => void;
}

interface FormatBarProps extends FormatActions {
  onDone?: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

export function FormatBar(props: FormatBarProps) {
  const { formats, onMarker, onBullet, onVariable, onDone, testID, style } = props;
  const t = useT();
  const styles = useStyles();

  const format = (name: 'bold' | 'italic' | 'strike' | 'bullet', sign: string, onPress: () => void) => (
    <Pressable
      aria-label={t(`quorvane.message-editor.${name}`)}
      onPress={onPress}
      testID={`${testID}-${name}`}
      style={styles.format}
    >
      <Text style={[styles.sign, signs[name]]}>{sign}</Text>
    </Pressable>
  );

  const variable = `{ } ${t('quorvane.message-editor.variable')}`;
  return (
    <View {...keepFocus} style={[styles.bar, style]} testID={testID}>
      {formats ? (
        <>
          {format('bold', 'B', () => onMarker('*'))}
          {format('italic', 'I', () => onMarker('_'))}
          {format('strike', 'S', () => onMarker('~'))}
          {format('bullet', '•', onBullet)}
          <View style={styles.separator} />
        </>
      ) : null}
      <Pressable
        aria-label={variable}
        onPress={onVariable}
        hitSlop={{ top: 5, bottom: 5 }}
        testID={`${testID}-variable`}
        style={styles.variable}
      >
        <Text numberOfLines={1} style={styles.variableText}>
          {variable}
        </Text>
      </Pressable>
      {onDone ? (
        <Pressable onPress={onDone} testID={`${testID}-done`} style={styles.done}>
          <Text style={styles.doneText}>{t('quorvane.message-editor.done')}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const signs: Record<string, StyleProp<TextStyle>> = {
  bold: { fontWeight: '900' },
  italic: { fontStyle: 'italic' },
  strike: { textDecorationLine: 'line-through' },
};

const useStyles = makeStyles((colors) => ({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 45,
    paddingHorizontal: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surfaceMuted,
  },
  format: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { fontSize: 17, color: colors.text },
  separator: { width: 1, height: 24, marginHorizontal: spacing.sm, backgroundColor: colors.borderStrong },
  variable: {
    flexShrink: 1,
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: radii.pill,
    backgroundColor: colors.primary,
  },
  variableText: { fontSize: 14, fontWeight: '700', color: colors.onPrimary },
  done: {
    minWidth: 44,
    minHeight: 44,
    justifyContent: 'center',
    marginLeft: 'auto',
    paddingHorizontal: spacing.sm,
  },
  doneText: { fontSize: 15, fontWeight: '700', color: colors.link },
}));

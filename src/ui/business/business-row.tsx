import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppText, type AppTextTone } from '#/ui/kit/app-text';
import { Pressable, type PressableProps } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

import { rowStyle } from './row-style';

interface BusinessRowProps extends Omit<PressableProps, 'children'> {
  title: string;
  /** Cuts it off after so many. */
  titleLines?: number;
  subtitle?: string;
  subtitleLines?: number;
  /** The title's, as is `bold`. */
  tone?: AppTextTone;
  bold?: boolean;
  /** Strikes the title out, for what is done. */
  struck?: boolean;
  /** An icon, a photo or a dot. */
  left?: ReactNode;
  /**
   * A price, a badge or a switch; null for nothing. Left out, there is a mark on what can be chosen, and an arrow on
   * what leads on.
   */
  right?: ReactNode;
}

/** A line of a `BusinessCard` or of a list. With an `onPress`, or within a `Link`, it leads on. */
export function BusinessRow(props: BusinessRowProps) {
  const {
    title,
    titleLines,
    subtitle,
    subtitleLines,
    tone,
    bold = true,
    struck = false,
    left,
    right,
    selected,
    onPress,
    style,
    ...rest
  } = props;
  const styles = useStyles();
  const colors = useColors();
  const mark = selected ? (
    <Ionicons name="checkmark-circle" size={24} color={colors.primary} />
  ) : (
    <View style={styles.emptyMark} />
  );
  const arrow = <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />;
  const content = (
    <>
      {left}
      <View style={styles.texts}>
        <AppText bold={bold} tone={tone} numberOfLines={titleLines} style={struck && styles.struck}>
          {title}
        </AppText>
        {subtitle ? (
          <AppText variant="small" tone="tertiary" numberOfLines={subtitleLines}>
            {subtitle}
          </AppText>
        ) : null}
      </View>
      {right === undefined ? (selected === undefined ? onPress && arrow : mark) : right}
    </>
  );
  return onPress ? (
    <Pressable {...rest} selected={selected} onPress={onPress} style={[styles.row, style]}>
      {content}
    </Pressable>
  ) : (
    <View testID={rest.testID} style={[styles.row, style]}>
      {content}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  row: rowStyle,
  texts: { flex: 1, gap: 2 },
  struck: { textDecorationLine: 'line-through' },
  emptyMark: {
    width: 22,
    height: 22,
    margin: 1,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.borderStrong,
  },
}));

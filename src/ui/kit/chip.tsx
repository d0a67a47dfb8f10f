import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { Pressable, type PressableProps } from './pressable';
import { Text } from './text';

type IconName = ComponentProps<typeof Ionicons>['name'];

interface ChipProps extends Omit<PressableProps, 'children' | 'style'> {
  label: string;
  selected: boolean;
  icon?: IconName;
  /** Behind the label. */
  endIcon?: IconName;
  /** That of whoever the chip stands for: a dot shows it, and the border of a chosen chip. */
  color?: string;
}

/** Something that is chosen, or on: a short label among its like. Several are `ChoiceChips` or `CheckChips`. */
export function Chip({ label, selected, icon, endIcon, color, disabled, ...props }: ChipProps) {
  const styles = useStyles();
  const colors = useColors();
  const isFilled = selected && !color;
  const labelColor = isFilled ? colors.onPrimary : colors.text;
  return (
    <Pressable
      hitSlop={5}
      aria-label={label}
      {...props}
      selected={selected}
      disabled={disabled}
      style={[
        styles.chip,
        isFilled && styles.filled,
        selected && color && [styles.marked, { borderColor: color }],
        disabled && styles.disabled,
      ]}
    >
      {color && <View style={[styles.dot, { backgroundColor: color }]} />}
      {icon && <Ionicons name={icon} size={16} color={labelColor} />}
      <Text numberOfLines={1} style={[styles.label, { color: labelColor }]}>
        {label}
      </Text>
      {endIcon && <Ionicons name={endIcon} size={12} color={labelColor} />}
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  chip: {
    alignSelf: 'flex-start',
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
  filled: { borderColor: colors.primary, backgroundColor: colors.primary },
  marked: { backgroundColor: colors.selected },
  disabled: { opacity: 0.6 },
  dot: { width: 10, height: 10, borderRadius: radii.pill },
  label: { flexShrink: 1, fontSize: 14, fontWeight: '600' },
}));

import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { Pressable } from './pressable';
import { Text } from './text';

export interface SegmentedOption<Value extends string> {
  value: Value;
  label: string;
}

interface SegmentedControlProps<Value extends string> {
  options: readonly SegmentedOption<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  testID?: string;
  disabled?: boolean;
  /** Longer labels get more room, where they would be cut off in equal parts, and a row of their own if need be. */
  fitsLabels?: boolean;
}

export function SegmentedControl<Value extends string>(props: SegmentedControlProps<Value>) {
  const { options, value: selected, onChange, testID, disabled = false, fitsLabels = false } = props;
  const styles = useStyles();
  return (
    <View role="radiogroup" testID={testID} style={[styles.track, fitsLabels && styles.wrapping]}>
      {options.map(({ value, label }) => (
        <Pressable
          key={value}
          role="radio"
          aria-label={label}
          selected={value === selected}
          disabled={disabled}
          hitSlop={spacing.xs}
          onPress={() => onChange(value)}
          testID={testID && `${testID}-${value}`}
          style={[
            styles.item,
            fitsLabels && styles.fitted,
            value === selected && styles.selectedItem,
            disabled && styles.disabled,
          ]}
        >
          <Text numberOfLines={1} style={[styles.label, value === selected && styles.selectedLabel]}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  track: {
    flexDirection: 'row',
    gap: spacing.xs,
    backgroundColor: colors.surfaceMuted,
    borderRadius: radii.md,
    padding: spacing.xs,
  },
  wrapping: { flexWrap: 'wrap' },
  item: {
    // Beside `flex`, phones take no basis from `fitted`.
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 0,
    minHeight: 40,
    borderRadius: 9,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  fitted: { flexBasis: 'auto', paddingHorizontal: 2 },
  selectedItem: { backgroundColor: colors.bg },
  disabled: { opacity: 0.6 },
  label: { fontSize: 14, fontWeight: '600', color: colors.textSecondary },
  selectedLabel: { color: colors.text, fontWeight: '700' },
}));

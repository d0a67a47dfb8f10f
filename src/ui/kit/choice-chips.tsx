import { View } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { Pressable } from './pressable';
import { Text } from './text';

interface ChoiceChipsProps<Value extends string | number> {
  /** Says what is chosen here. */
  label: string;
  options: readonly { value: Value; label: string }[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  /** Each chip's test id is this one, a dash and its value. */
  testID: string;
}

export function ChoiceChips<Value extends string | number>(props: ChoiceChipsProps<Value>) {
  const { label: groupLabel, options, value: selected, onChange, testID } = props;
  const styles = useStyles();
  return (
    <View role="radiogroup" aria-label={groupLabel} style={styles.chips}>
      {options.map(({ value, label }) => (
        <Pressable
          key={value}
          role="radio"
          aria-label={label}
          aria-checked={value === selected}
          hitSlop={5}
          onPress={() => onChange(value)}
          testID={`${testID}-${value}`}
          style={[styles.chip, value === selected && styles.selectedChip]}
        >
          <Text style={[styles.label, value === selected && styles.selectedLabel]}>{label}</Text>
        </Pressable>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: 34,
    justifyContent: 'center',
    borderRadius: 17,
    paddingHorizontal: 14,
    backgroundColor: colors.bg,
  },
  selectedChip: { backgroundColor: colors.primary },
  label: { fontSize: 14, fontWeight: '600', color: colors.text },
  selectedLabel: { color: colors.onPrimary },
}));

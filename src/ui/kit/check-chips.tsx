import { StyleSheet, View } from 'react-native';

import { spacing } from '#/ui/theme/scales';

import { Chip } from './chip';

interface CheckChipsProps<Value extends string | number> {
  /** Says what is chosen here. */
  label: string;
  options: readonly { value: Value; label: string }[];
  values: readonly Value[];
  onToggle: (value: Value) => void;
  disabled?: boolean;
  /** Each chip's test id is this one, a dash and its value. */
  testID: string;
}

/** Chips of which any number are chosen. */
export function CheckChips<Value extends string | number>(props: CheckChipsProps<Value>) {
  const { label, options, values, onToggle, disabled, testID } = props;
  return (
    <View role="group" aria-label={label} style={styles.chips}>
      {options.map(({ value, label: name }) => (
        <Chip
          key={value}
          role="checkbox"
          label={name}
          selected={values.includes(value)}
          disabled={disabled}
          onPress={() => onToggle(value)}
          testID={`${testID}-${value}`}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});

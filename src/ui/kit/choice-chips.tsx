import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '#/ui/theme/scales';

import { Chip } from './chip';

interface ChoiceChipsProps<Value extends string | number> {
  /** Says what is chosen here. */
  label: string;
  options: readonly ({ value: Value } & Pick<ComponentProps<typeof Chip>, 'label' | 'color' | 'icon'>)[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  disabled?: boolean;
  /** Stands behind the last chip, such as what adds another. */
  end?: ReactNode;
  /** Each chip's test id is this one, a dash and its value. */
  testID?: string;
}

/** Chips of which one is chosen. */
export function ChoiceChips<Value extends string | number>(props: ChoiceChipsProps<Value>) {
  const { label, options, value: chosen, onChange, disabled, end, testID } = props;
  return (
    <View role="radiogroup" aria-label={label} style={styles.chips}>
      {options.map(({ value, ...option }) => (
        <Chip
          key={value}
          {...option}
          role="radio"
          selected={value === chosen}
          disabled={disabled}
          onPress={() => onChange(value)}
          testID={testID && `${testID}-${value}`}
        />
      ))}
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});

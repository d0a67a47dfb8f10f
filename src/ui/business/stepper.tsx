import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { arrowKeys } from '#/platform/arrow-keys';
import { AppText } from '#/ui/kit/app-text';
import { useWhileOpen } from '#/ui/kit/form-area';
import { IconButton } from '#/ui/kit/icon-button';
import { spacing } from '#/ui/theme/scales';

interface StepperProps {
  label: string;
  value: number;
  min: number;
  max: number;
  onChange: (value: number) => void;
  /** How the number is written, if not as it is. */
  format?: (value: number) => string;
  disabled?: boolean;
  /** Begins the test ids of the buttons. */
  testID: string;
}

/** Chooses a small number, one step at a time. */
export function Stepper(props: StepperProps) {
  const { label, value, min, max, onChange, format = String, disabled = false, testID } = props;
  const t = useT();
  const step = useWhileOpen((direction: 1 | -1) => {
    const next = Math.min(max, Math.max(min, value + direction));
    if (!disabled && next !== value) onChange(next);
  });
  return (
    <View
      accessible
      // VoiceOver can't change a "slider".
      accessibilityRole="adjustable"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={format(value)}
      aria-disabled={disabled}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      {...(!disabled && arrowKeys(step))}
      style={styles.row}
      testID={testID}
    >
      <AppText style={styles.label}>{label}</AppText>
      {!disabled && (
        <IconButton
          icon="remove-circle-outline"
          size={30}
          label={`${t('quorvane.common.less')}: ${label}`}
          disabled={value <= min}
          onPress={() => step(-1)}
          testID={`${testID}-less`}
        />
      )}
      <AppText bold style={styles.value} testID={`${testID}-value`}>
        {format(value)}
      </AppText>
      {!disabled && (
        <IconButton
          icon="add-circle-outline"
          size={30}
          label={`${t('quorvane.common.more')}: ${label}`}
          disabled={value >= max}
          onPress={() => step(1)}
          testID={`${testID}-more`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
  value: { minWidth: 24, textAlign: 'center', fontVariant: ['tabular-nums'] },
});

import { View } from 'react-native';

import { arrowKeys } from '#/platform/arrow-keys';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface StepperProps {
  label: string;
  value: number;
  min: number;
  max: number;
  onChange: (value: number) => void;
  disabled?: boolean;
  /** Begins the test ids of the buttons. */
  testID: string;
}

/** Chooses a small number, one step at a time. */
export function Stepper({ label, value, min, max, onChange, disabled = false, testID }: StepperProps) {
  const styles = useStyles();
  const step = (direction: 1 | -1) => {
    const next = Math.min(max, Math.max(min, value + direction));
    if (!disabled && next !== value) onChange(next);
  };
  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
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
          label={`${label} −1`}
          disabled={value <= min}
          onPress={() => step(-1)}
          testID={`${testID}-minus`}
        />
      )}
      <AppText bold style={styles.value} testID={`${testID}-value`}>
        {String(value)}
      </AppText>
      {!disabled && (
        <IconButton
          icon="add-circle-outline"
          size={30}
          label={`${label} +1`}
          disabled={value >= max}
          onPress={() => step(1)}
          testID={`${testID}-plus`}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
  value: { minWidth: 24, textAlign: 'center' },
}));

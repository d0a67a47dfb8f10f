import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { monthOf, monthRange, shiftMonth } from '#/ui/format/calendar';
import { monthLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { spacing } from '#/ui/theme/scales';

interface MonthStepperProps {
  /** YYYY-MM, as are all months here. */
  value: string;
  onChange: (month: string) => void;
  max?: string;
  /** Begins the test ids of the arrows. */
  testID: string;
}

/** Chooses a month near the one that it shows. */
export function MonthStepper({ value, onChange, max, testID }: MonthStepperProps) {
  const t = useT();
  const language = useLanguage();
  const step = (count: number) => onChange(monthRange(shiftMonth(monthOf(value), count)).from.slice(0, 7));
  return (
    <View style={styles.stepper}>
      <IconButton
        icon="chevron-back"
        label={t('quorvane.cash.prev-month')}
        onPress={() => step(-1)}
        testID={`${testID}-prev`}
      />
      <AppText bold aria-live="polite" style={styles.month}>
        {monthLabel(value, language)}
      </AppText>
      <IconButton
        icon="chevron-forward"
        label={t('quorvane.cash.next-month')}
        disabled={max !== undefined && value >= max}
        onPress={() => step(1)}
        testID={`${testID}-next`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  month: { flex: 1, textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { shiftDate } from '#/ui/format/calendar';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';

interface DayStepperProps {
  /** YYYY-MM-DD, as all dates here. One beyond the ends is shown, and can only come nearer. */
  value: string;
  onChange: (date: string) => void;
  min?: string;
  max?: string;
  /** The date in other words. */
  text?: string;
  /** Begins the test ids of the arrows. */
  testID: string;
}

/** Chooses a date near the one that it shows. */
export function DayStepper({ value, onChange, min, max, text, testID }: DayStepperProps) {
  const t = useT();
  const language = useLanguage();
  return (
    <View style={styles.stepper} testID={testID}>
      <IconButton
        icon="chevron-back"
        label={t('quorvane.cash.billing.prev-day')}
        disabled={min !== undefined && value <= min}
        onPress={() => onChange(shiftDate(value, -1))}
        testID={`${testID}-prev`}
      />
      <AppText bold aria-live="polite" style={styles.date}>
        {text ?? dayLabel(value, language, true)}
      </AppText>
      <IconButton
        icon="chevron-forward"
        label={t('quorvane.cash.billing.next-day')}
        disabled={max !== undefined && value >= max}
        onPress={() => onChange(shiftDate(value, 1))}
        testID={`${testID}-next`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  date: { flex: 1, textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { shiftDate } from '#/ui/format/calendar';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { useWhileOpen } from '#/ui/kit/form-area';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';

interface DayStepperProps {
  /** YYYY-MM-DD, as all dates here. One beyond the ends is shown, and can only come nearer. */
  value: string;
  onChange: (date: string) => void;
  min?: string;
  max?: string;
  /** The date in other words. */
  text?: string;
  /** Pressing another date leads back to this one. */
  today?: string;
  /** Begins the test ids of the arrows. */
  testID: string;
}

/** Chooses a date near the one that it shows. */
export function DayStepper({ value, onChange, min, max, text, today, testID }: DayStepperProps) {
  const t = useT();
  const language = useLanguage();
  const change = useWhileOpen(onChange);
  const date = (
    <AppText bold aria-live="polite" style={styles.text}>
      {text ?? dayLabel(value, language, true)}
    </AppText>
  );
  return (
    <View style={styles.stepper} testID={testID}>
      <IconButton
        icon="chevron-back"
        label={t('quorvane.cash.billing.prev-day')}
        disabled={min !== undefined && value <= min}
        onPress={() => change(shiftDate(value, -1))}
        testID={`${testID}-prev`}
      />
      {today === undefined || value === today ? (
        <View style={styles.date}>{date}</View>
      ) : (
        <Pressable onPress={() => change(today)} testID={`${testID}-today`} style={styles.date}>
          {date}
          <AppText variant="small" tone="link" style={styles.text}>
            {t('quorvane.cash.billing.back-today')}
          </AppText>
        </Pressable>
      )}
      <IconButton
        icon="chevron-forward"
        label={t('quorvane.cash.billing.next-day')}
        disabled={max !== undefined && value >= max}
        onPress={() => change(shiftDate(value, 1))}
        testID={`${testID}-next`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  date: { flex: 1, justifyContent: 'center' },
  text: { textAlign: 'center' },
});

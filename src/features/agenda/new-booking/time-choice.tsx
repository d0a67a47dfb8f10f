import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { SectionTitle } from '#/ui/business/section-title';
import { longDayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { IconButton } from '#/ui/kit/icon-button';
import { TimeSlider } from '#/ui/time-slider/time-slider';

import type { NewBookingForm } from './use-new-booking';

/** The day, and a start on it among what the artist has already. */
export function TimeChoice({ form }: { form: NewBookingForm }) {
  const t = useT();
  const language = useLanguage();
  const { date, bar, isChaining, startBlocked } = form;
  return (
    <>
      <SectionTitle title={t('quorvane.agenda.new.when')} />
      <BusinessCard>
        <View style={styles.day}>
          {!isChaining && (
            <IconButton
              icon="chevron-back"
              label={t('quorvane.agenda.previous-day')}
              onPress={() => form.shiftDate(-1)}
            />
          )}
          <AppText bold aria-live="polite" style={styles.date}>
            {longDayLabel(date, language)}
          </AppText>
          {!isChaining && (
            <IconButton
              icon="chevron-forward"
              label={t('quorvane.agenda.next-day')}
              onPress={() => form.shiftDate(1)}
            />
          )}
        </View>
        {bar ? (
          <TimeSlider
            bar={bar}
            value={form.startMinutes}
            blocked={startBlocked}
            onChange={form.chooseTime}
            durationMinutes={form.durationMinutes}
            accessibilityLabel={t('quorvane.agenda.new.when')}
            testID="new-booking-time"
          />
        ) : (
          <AppText tone="secondary">{t('quorvane.agenda.new.no-time')}</AppText>
        )}
        {startBlocked && (
          <FailureText testID="new-booking-time-busy">{t('quorvane.agenda.new.time-busy')}</FailureText>
        )}
      </BusinessCard>
    </>
  );
}

const styles = StyleSheet.create({
  day: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  date: { flex: 1, textAlign: 'center' },
});

import { StyleSheet } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { DayStepper } from '#/ui/business/day-stepper';
import { SectionTitle } from '#/ui/business/section-title';
import { longDayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { isFull } from '#/ui/time-slider/time-bar';
import { TimeSlider } from '#/ui/time-slider/time-slider';

import type { NewBookingForm } from './use-new-booking';

/** The day, and a start on it among what the artist has already. */
export function TimeChoice({ form }: { form: NewBookingForm }) {
  const t = useT();
  const language = useLanguage();
  const { date, bar, isChaining, startBlocked } = form;
  const day = longDayLabel(date, language);
  const hasNoTime = !bar || (isFull(bar) && !form.isSaving);
  return (
    <>
      <SectionTitle title={t('quorvane.agenda.new.when')} />
      <BusinessCard>
        {isChaining ? (
          <AppText bold style={styles.day}>
            {day}
          </AppText>
        ) : (
          <DayStepper value={date} onChange={form.chooseDate} text={day} testID="new-booking-day" />
        )}
        {bar && (
          <TimeSlider
            bar={bar}
            value={form.startMinutes}
            blocked={startBlocked}
            onChange={form.chooseTime}
            durationMinutes={form.durationMinutes}
            accessibilityLabel={t('quorvane.agenda.new.when')}
            testID="new-booking-time"
          />
        )}
        {hasNoTime && <AppText tone="secondary">{t('quorvane.agenda.new.no-time')}</AppText>}
        {startBlocked && !hasNoTime && (
          <FailureText testID="new-booking-time-busy">{t('quorvane.agenda.new.time-busy')}</FailureText>
        )}
      </BusinessCard>
    </>
  );
}

const styles = StyleSheet.create({ day: { textAlign: 'center' } });

import { useLanguage, useT } from '#/core/texts/use-t';
import { BusinessCard } from '#/ui/business/business-card';
import { DayStepper } from '#/ui/business/day-stepper';
import { shiftDate } from '#/ui/format/calendar';
import { longDayLabel } from '#/ui/format/date-labels';
import { toMinutes } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TimeRangeSlider } from '#/ui/time-slider/time-range-slider';

import type { useAbsenceForm } from './use-absence-form';

interface AbsenceTimeProps {
  form: ReturnType<typeof useAbsenceForm>;
  maySpanDays: boolean;
}

/** On which days, and at what hours. */
export function AbsenceTime({ form, maySpanDays }: AbsenceTimeProps) {
  const t = useT();
  const language = useLanguage();
  const { date, untilDate, maySave, isAllDay, bar } = form;
  const { startTime, endTime } = form.hours;
  const day = longDayLabel(date, language);
  return (
    <BusinessCard>
      {maySave ? (
        <DayStepper value={date} onChange={form.setDate} text={day} testID="absence-day" />
      ) : (
        <AppText bold>{day}</AppText>
      )}
      {maySave && maySpanDays && (
        <SwitchRow
          label={t('quorvane.agenda.absence.multi-day')}
          value={untilDate !== null}
          onChange={(isOn) => form.setUntilDate(isOn ? shiftDate(date, 1) : null)}
          testID="absence-multi-day"
        />
      )}
      {untilDate !== null && (
        <DayStepper
          value={untilDate}
          onChange={form.setUntilDate}
          min={shiftDate(date, 1)}
          text={t('quorvane.agenda.absence.until', { date: longDayLabel(untilDate, language) })}
          testID="absence-until"
        />
      )}
      {!form.isValidDays && <FailureText>{t('quorvane.agenda.absence.invalid-days')}</FailureText>}
      <SwitchRow
        label={t('quorvane.agenda.all-day')}
        value={isAllDay}
        onChange={form.chooseAllDay}
        disabled={!maySave}
        testID="absence-all-day"
      />
      {!maySave && startTime !== null && <AppText>{`${startTime} – ${endTime}`}</AppText>}
      {maySave && bar && startTime !== null && endTime !== null && (
        <TimeRangeSlider
          bar={bar}
          start={toMinutes(startTime)}
          end={toMinutes(endTime)}
          onChange={form.setHours}
          blocked={form.conflicts.length > 0}
          accessibilityLabel={t('quorvane.agenda.new.when')}
          startLabel={t('quorvane.agenda.absence.from')}
          endLabel={t('quorvane.agenda.absence.to')}
          testID="absence-range"
        />
      )}
      {!form.isValidHours && <FailureText>{t('quorvane.agenda.absence.invalid-hours')}</FailureText>}
    </BusinessCard>
  );
}

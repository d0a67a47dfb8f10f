import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import {
  joinWindow,
  type PromotionRule,
  splitWindow,
  WHOLE_DAY_END,
  WHOLE_DAY_START,
} from '#/modules/promotions';
import { DateField } from '#/ui/business/date-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { daysBetween } from '#/ui/format/calendar';
import { toMinutes } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { SwitchRow } from '#/ui/kit/switch-row';
import { TimeSlider } from '#/ui/time-slider/time-slider';

import { hoursBar } from './hours-bar';
import { HoursRange } from './hours-range';
import { timeWithinDay } from './time-within-day';
import { FIRST_HOURS } from './with-hours';

interface FixedWindowProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
  today: string;
}

/** The first and the last day on which a rule holds, and its times on these two. */
export function FixedWindow({ rule, onChange, today }: FixedWindowProps) {
  const t = useT();
  const first = rule.startAt ? splitWindow(rule.startAt) : { date: null, time: WHOLE_DAY_START };
  const last = rule.endAt ? splitWindow(rule.endAt) : { date: null, time: WHOLE_DAY_END };
  const isWholeDay = first.time === WHOLE_DAY_START && last.time === WHOLE_DAY_END;
  const dayCount = first.date && last.date ? daysBetween(first.date, last.date) : 0;

  const setTimes = ({ startTime, endTime }: typeof FIRST_HOURS) =>
    onChange({
      startAt: first.date && joinWindow(first.date, startTime),
      endAt: last.date && joinWindow(last.date, endTime),
    });
  const setFirstDate = (date: string) => {
    const isAfterLast = last.date !== null && date > last.date;
    onChange({
      startAt: joinWindow(date, first.time),
      ...(isAfterLast && { endAt: joinWindow(date, last.time) }),
    });
  };

  return (
    <>
      <View style={styles.dates}>
        <View style={styles.date}>
          <DateField
            label={t('quorvane.promotions.rule.from')}
            value={first.date}
            onChange={setFirstDate}
            today={today}
            testID="rule-from"
          />
        </View>
        <View style={styles.date}>
          <DateField
            label={t('quorvane.promotions.rule.until')}
            value={last.date}
            onChange={(date) => onChange({ endAt: joinWindow(date, last.time) })}
            min={first.date ?? undefined}
            today={today}
            testID="rule-until"
          />
        </View>
      </View>
      {dayCount >= 1 && (
        <AppText variant="small" tone="tertiary">
          {dayCount === 1
            ? t('quorvane.promotions.rule.span-one')
            : t('quorvane.promotions.rule.span', { days: dayCount })}
        </AppText>
      )}
      <SwitchRow
        label={t('quorvane.promotions.all-day')}
        value={isWholeDay}
        onChange={(isOn) =>
          setTimes(isOn ? { startTime: WHOLE_DAY_START, endTime: WHOLE_DAY_END } : FIRST_HOURS)
        }
        testID="rule-all-day"
      />
      {!isWholeDay && first.date === last.date && (
        <HoursRange
          label={t('quorvane.promotions.rule.hours-fixed')}
          startTime={first.time}
          endTime={last.time}
          onChange={setTimes}
        />
      )}
      {!isWholeDay && first.date !== last.date && (
        <LabelledField label={t('quorvane.promotions.rule.hours-fixed')}>
          <TimeSlider
            bar={hoursBar(first.time, first.time)}
            value={toMinutes(first.time)}
            blocked={false}
            onChange={(minute) => setTimes({ startTime: timeWithinDay(minute), endTime: last.time })}
            accessibilityLabel={t('quorvane.promotions.rule.from-time')}
            testID="rule-from-time"
          />
          <TimeSlider
            bar={hoursBar(last.time, last.time)}
            value={toMinutes(last.time)}
            blocked={false}
            onChange={(minute) => setTimes({ startTime: first.time, endTime: timeWithinDay(minute) })}
            accessibilityLabel={t('quorvane.promotions.rule.to-time')}
            testID="rule-to-time"
          />
        </LabelledField>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // One above the other where a date would be cut off.
  dates: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  date: { flexGrow: 1, flexBasis: 152 },
});

import { useT } from '#/core/texts/use-t';
import { spreadHours } from '#/modules/promotions';
import { LabelledField } from '#/ui/business/labelled-field';
import { toMinutes } from '#/ui/format/times';
import { TimeRangeSlider } from '#/ui/time-slider/time-range-slider';

import { hoursBar } from './hours-bar';
import { timeWithinDay } from './time-within-day';

interface HoursRangeProps {
  label: string;
  /** HH:MM */
  startTime: string;
  endTime: string;
  onChange: (hours: { startTime: string; endTime: string }) => void;
}

/** From when to when on one day. */
export function HoursRange({ label, startTime, endTime, onChange }: HoursRangeProps) {
  const t = useT();
  const bar = hoursBar(startTime, endTime);
  const shown = { start: toMinutes(startTime), end: toMinutes(endTime) };
  const setHours = (start: number, end: number) => {
    const hours = spreadHours(start, end, start === shown.start ? 'end' : 'start', bar.min, bar.max);
    onChange({ startTime: timeWithinDay(hours.start), endTime: timeWithinDay(hours.end) });
  };
  return (
    <LabelledField label={label}>
      <TimeRangeSlider
        bar={bar}
        {...shown}
        onChange={setHours}
        blocked={false}
        accessibilityLabel={t('quorvane.promotions.rule.hours')}
        startLabel={t('quorvane.promotions.rule.from-time')}
        endLabel={t('quorvane.promotions.rule.to-time')}
        testID="rule-hours"
      />
    </LabelledField>
  );
}

import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { toggleSelection } from '#/core/toggle-selection';
import type { RuleText } from '#/features/staff/promotions/data/use-rule-text';
import type { PromotionRule } from '#/modules/promotions';
import { LabelledField } from '#/ui/business/labelled-field';
import { WEEK_ORDER } from '#/ui/format/calendar';
import { Chip } from '#/ui/kit/chip';
import { SwitchRow } from '#/ui/kit/switch-row';
import { spacing } from '#/ui/theme/scales';

import { HoursRange } from './hours-range';
import { FIRST_HOURS, withHours } from './with-hours';

interface RecurringHoursProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
  weekday: RuleText['weekday'];
}

/** The days of the week on which a rule holds, and from when to when. */
export function RecurringHours({ rule, onChange, weekday }: RecurringHoursProps) {
  const t = useT();
  const { days, allDay, startTime, endTime } = rule;
  return (
    <>
      <LabelledField label={t('quorvane.promotions.rule.days')}>
        <View role="group" aria-label={t('quorvane.promotions.rule.days')} style={styles.days}>
          {WEEK_ORDER.map((day) => (
            <Chip
              key={day}
              role="checkbox"
              label={weekday(day, 'narrow')}
              aria-label={weekday(day, 'short')}
              selected={days.includes(day)}
              onPress={() => onChange({ days: toggleSelection(days, day) })}
              testID={`rule-day-${day}`}
            />
          ))}
        </View>
      </LabelledField>
      <SwitchRow
        label={t('quorvane.promotions.all-day')}
        value={allDay}
        onChange={(isOn) =>
          onChange(
            isOn ? { allDay: true, startTime: null, endTime: null } : withHours({ ...rule, allDay: false }),
          )
        }
        testID="rule-all-day"
      />
      {!allDay && (
        <HoursRange
          label={t('quorvane.promotions.rule.hours')}
          startTime={startTime ?? FIRST_HOURS.startTime}
          endTime={endTime ?? FIRST_HOURS.endTime}
          onChange={onChange}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 3, rowGap: spacing.sm },
});

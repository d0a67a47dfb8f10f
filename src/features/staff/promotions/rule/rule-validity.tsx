import { useT } from '#/core/texts/use-t';
import type { RuleText } from '#/features/staff/promotions/data/use-rule-text';
import {
  joinWindow,
  type PromotionRule,
  rangeProblem,
  WHOLE_DAY_END,
  WHOLE_DAY_START,
} from '#/modules/promotions';
import { BusinessCard } from '#/ui/business/business-card';
import { LabelledField } from '#/ui/business/labelled-field';
import { SegmentedControl } from '#/ui/kit/segmented-control';

import { FixedWindow } from './fixed-window';
import { RecurringHours } from './recurring-hours';
import { withHours } from './with-hours';

interface RuleValidityProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
  today: string;
  weekday: RuleText['weekday'];
}

/** When the rule holds. */
export function RuleValidity({ rule, onChange, today, weekday }: RuleValidityProps) {
  const t = useT();
  const { schedule } = rule;
  const problem = rangeProblem(rule);
  const changeSchedule = (chosen: PromotionRule['schedule']) => {
    if (chosen === schedule) return;
    const window = {
      startAt: rule.startAt ?? joinWindow(today, WHOLE_DAY_START),
      endAt: rule.endAt ?? joinWindow(today, WHOLE_DAY_END),
    };
    onChange(withHours({ ...rule, schedule: chosen, ...(chosen === 'fixed' && window) }));
  };
  return (
    <BusinessCard title={t('quorvane.promotions.rule.validity')}>
      <LabelledField error={problem && t(`quorvane.promotions.problem.${problem}`)}>
        <SegmentedControl
          options={[
            { value: 'always', label: t('quorvane.promotions.always') },
            { value: 'fixed', label: t('quorvane.promotions.rule.fixed') },
            { value: 'recurring', label: t('quorvane.promotions.rule.recurring') },
          ]}
          value={schedule}
          onChange={changeSchedule}
          fitsLabels
          testID="rule-schedule"
        />
        {schedule === 'fixed' && <FixedWindow rule={rule} onChange={onChange} today={today} />}
        {schedule === 'recurring' && <RecurringHours rule={rule} onChange={onChange} weekday={weekday} />}
      </LabelledField>
    </BusinessCard>
  );
}

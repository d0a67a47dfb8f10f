import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import type { PromotionTargets } from '#/features/staff/promotions/data/use-promotion-targets';
import type { RuleText } from '#/features/staff/promotions/data/use-rule-text';
import {
  normalizeRule,
  type PromotionProblem,
  type PromotionRule,
  rangeProblem,
  ruleProblem,
} from '#/modules/promotions';
import { MoneyForm } from '#/queries/company-settings/money-form';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { ClientSheet } from '#/ui/business/client-sheet';
import { SheetButtons } from '#/ui/business/sheet-buttons';
import { FailureText } from '#/ui/kit/failure-text';
import { SwitchRow } from '#/ui/kit/switch-row';

import { RuleAdjustment } from './rule-adjustment';
import { RuleTarget } from './rule-target';
import { RuleValidity } from './rule-validity';
import { withHours } from './with-hours';

interface RuleFormProps {
  rule: PromotionRule;
  companyId: string;
  targets: PromotionTargets;
  /** Whether the person may see what the company offers. */
  canTargets: boolean;
  today: string;
  weekday: RuleText['weekday'];
  onBack: () => void;
  /** Takes a rule that can be saved. */
  onDone: (rule: PromotionRule) => void;
  /** Left out for a new rule. */
  onRemove?: () => void;
}

/** One rule of a promotion. Nothing is sent from here: the promotion is saved as a whole. */
export function RuleForm(props: RuleFormProps) {
  const { companyId, targets, canTargets, today, weekday, onBack, onDone, onRemove } = props;
  const t = useT();
  // It keeps what belongs to another schedule, for those who switch to and fro.
  const [rule, setRule] = useState(() => withHours(props.rule));
  const [problem, setProblem] = useState<PromotionProblem | null>(null);
  const change = (changes: Partial<PromotionRule>) => {
    setRule((current) => ({ ...current, ...changes }));
    setProblem(null);
  };
  const save = () => {
    const found = ruleProblem(rule);
    setProblem(found);
    if (!found) onDone(normalizeRule(rule));
  };

  return (
    <ClientSheet
      visible
      title={t(onRemove ? 'quorvane.promotions.rule.edit' : 'quorvane.promotions.rule.new')}
      onClose={onBack}
      testID="promotion-rule"
      footer={
        <>
          {problem && !rangeProblem(rule) && (
            <FailureText>{t(`quorvane.promotions.problem.${problem}`)}</FailureText>
          )}
          <SheetButtons
            busy={false}
            label={t('quorvane.promotions.rule.save')}
            onCancel={onBack}
            onSave={save}
            testID="rule"
          />
        </>
      }
    >
      <RuleTarget rule={rule} onChange={change} targets={targets} canTargets={canTargets} />
      <RuleValidity rule={rule} onChange={change} today={today} weekday={weekday} />
      <MoneyForm companyId={companyId}>
        <RuleAdjustment rule={rule} onChange={change} />
      </MoneyForm>
      <BusinessCard>
        <SwitchRow
          label={t('quorvane.promotions.rule.default')}
          value={rule.applyByDefault}
          onChange={(applyByDefault) => change({ applyByDefault })}
          testID="rule-default"
        />
        <SwitchRow
          label={t('quorvane.promotions.rule.active')}
          value={rule.active}
          onChange={(active) => change({ active })}
          testID="rule-active"
        />
      </BusinessCard>
      {onRemove && (
        <BusinessButton
          variant="dangerOutline"
          title={t('quorvane.promotions.rule.remove')}
          onPress={onRemove}
          testID="rule-remove"
        />
      )}
    </ClientSheet>
  );
}

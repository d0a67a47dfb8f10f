import { useT } from '#/core/texts/use-t';
import type { PromotionTargets } from '#/features/staff/promotions/data/use-promotion-targets';
import type { PromotionRule } from '#/modules/promotions';
import { BusinessCard } from '#/ui/business/business-card';
import { ChipPicker } from '#/ui/business/chip-picker';
import { FailedRead } from '#/ui/business/failed-read';
import { LabelledField } from '#/ui/business/labelled-field';
import { AppText } from '#/ui/kit/app-text';
import { SegmentedControl } from '#/ui/kit/segmented-control';

interface RuleTargetProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
  targets: PromotionTargets;
  canTargets: boolean;
}

/** What the rule applies to. */
export function RuleTarget({ rule, onChange, targets, canTargets }: RuleTargetProps) {
  const t = useT();
  const { target, targetId } = rule;
  const { isPending, isError, refetch } = targets;
  const options = target === 'category' ? targets.categories : targets.services;
  const none =
    target === 'category' ? 'quorvane.business.no-categories' : 'quorvane.company.services.empty-owner';
  return (
    <BusinessCard title={t('quorvane.promotions.rule.applies-to')}>
      <SegmentedControl
        options={[
          { value: 'category', label: t('quorvane.promotions.rule.category') },
          { value: 'service', label: t('quorvane.promotions.rule.service') },
        ]}
        value={target}
        onChange={(chosen) => chosen !== target && onChange({ target: chosen, targetId: '' })}
        testID="rule-target"
      />
      <LabelledField label={t(`quorvane.promotions.rule.pick-${target}`)}>
        {isError ? (
          <FailedRead text={t('quorvane.promotions.rule.no-targets')} onRetry={refetch} />
        ) : options.length === 0 && !isPending ? (
          <AppText tone="secondary">
            {t(canTargets ? none : 'quorvane.promotions.rule.no-permission')}
          </AppText>
        ) : (
          <ChipPicker
            options={options}
            selectedId={targetId || null}
            onSelect={(id) => onChange({ targetId: id })}
            placeholder={t(`quorvane.promotions.rule.search-${target}`)}
            resetKey={target}
            testID="rule-pick"
          />
        )}
      </LabelledField>
    </BusinessCard>
  );
}

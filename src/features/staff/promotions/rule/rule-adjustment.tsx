import { useT } from '#/core/texts/use-t';
import type { PromotionRule } from '#/modules/promotions';
import { useFormMoney } from '#/queries/company-settings/use-form-money';
import { BusinessCard } from '#/ui/business/business-card';
import { PriceChangeField } from '#/ui/business/price-change-field';
import { SegmentedControl } from '#/ui/kit/segmented-control';

interface RuleAdjustmentProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
}

/** How the rule changes the price. */
export function RuleAdjustment({ rule, onChange }: RuleAdjustmentProps) {
  const t = useT();
  const { currency, numberFormat } = useFormMoney();
  return (
    <BusinessCard title={t('quorvane.promotions.rule.adjust')}>
      <SegmentedControl
        options={[
          { value: 'discount', label: t('quorvane.promotions.rule.discount') },
          { value: 'surcharge', label: t('quorvane.promotions.rule.surcharge') },
        ]}
        value={rule.kind}
        onChange={(kind) => onChange({ kind })}
        testID="rule-kind"
      />
      <PriceChangeField
        label={t('quorvane.promotions.rule.value')}
        isAmount={rule.unit === 'amount'}
        value={rule.magnitude}
        onChange={({ isAmount, value }) =>
          onChange({ unit: isAmount ? 'amount' : 'percent', magnitude: value })
        }
        currency={currency}
        numberFormat={numberFormat}
        testID="rule"
      />
    </BusinessCard>
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useMoney } from '#/features/company-settings/use-money';
import { percentText } from '#/features/promotions/data/percent-text';
import type { PromotionRule } from '#/modules/promotions';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { currencySymbol, formatPlainNumber, parseMoneyInput } from '#/ui/format/money';
import { SegmentedControl } from '#/ui/kit/segmented-control';

interface RuleAdjustmentProps {
  rule: PromotionRule;
  onChange: (changes: Partial<PromotionRule>) => void;
  companyId: string;
}

/** How the rule changes the price. */
export function RuleAdjustment({ rule, onChange, companyId }: RuleAdjustmentProps) {
  const t = useT();
  const { currency, numberFormat } = useMoney(companyId);
  const { kind, unit, magnitude } = rule;
  const isAmount = unit === 'amount';
  /** As it was typed; null until then. */
  const [typed, setTyped] = useState<string | null>(null);
  const stored = isAmount ? formatPlainNumber(magnitude, numberFormat) : percentText(magnitude);
  const read = (text: string) => {
    const value = isAmount ? parseMoneyInput(text, numberFormat) : Number(text.replace(',', '.'));
    return Number.isFinite(value) ? value! : 0;
  };

  return (
    <BusinessCard title={t('quorvane.promotions.rule.adjust')}>
      <SegmentedControl
        options={[
          { value: 'discount', label: t('quorvane.promotions.rule.discount') },
          { value: 'surcharge', label: t('quorvane.promotions.rule.surcharge') },
        ]}
        value={kind}
        onChange={(chosen) => onChange({ kind: chosen })}
        testID="rule-kind"
      />
      <View style={styles.value}>
        <View style={styles.half}>
          <BusinessField
            label={t('quorvane.promotions.rule.value')}
            value={typed ?? (magnitude > 0 ? stored : '')}
            onChangeText={(text) => {
              setTyped(text);
              onChange({ magnitude: read(text) });
            }}
            inputMode="decimal"
            format={isAmount ? numberFormat : undefined}
            placeholder="0"
            testID="rule-value"
          />
        </View>
        <View style={styles.half}>
          <SegmentedControl
            options={[
              { value: 'percent', label: '%' },
              { value: 'amount', label: currencySymbol(currency) },
            ]}
            value={unit}
            onChange={(chosen) => {
              if (chosen === unit) return;
              setTyped('');
              onChange({ unit: chosen, magnitude: 0 });
            }}
            testID="rule-unit"
          />
        </View>
      </View>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  value: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  half: { flex: 1 },
});

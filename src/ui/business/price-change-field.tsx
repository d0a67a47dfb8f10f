import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useMoney } from '#/features/company-settings/use-money';
import type { PackageTemplateDraft } from '#/modules/clients';
import { BusinessField } from '#/ui/business/business-field';
import { LabelledField } from '#/ui/business/labelled-field';
import { currencySymbol, formatPlainNumber, parseMoneyInput } from '#/ui/format/money';
import { SegmentedControl } from '#/ui/kit/segmented-control';

type Discount = Pick<PackageTemplateDraft, 'discountType' | 'value'>;

interface DiscountFieldProps {
  companyId: string;
  draft: Discount;
  onChange: (discount: Discount) => void;
  disabled: boolean;
}

/** A part of the price, or an amount. */
export function DiscountField({ companyId, draft, onChange, disabled }: DiscountFieldProps) {
  const t = useT();
  const { currency, numberFormat } = useMoney(companyId);
  const { discountType, value } = draft;
  const isAmount = discountType === 'amount';
  const [typed, setTyped] = useState<string | null>(null);
  const stored = isAmount ? formatPlainNumber(value, numberFormat) : String(value).replace('.', ',');

  const type = (text: string) => {
    setTyped(text);
    const number = isAmount ? parseMoneyInput(text, numberFormat) : Number(text.replace(',', '.'));
    onChange({ discountType, value: Number.isFinite(number) ? number! : 0 });
  };

  return (
    <LabelledField label={t('quorvane.bonos.discount')}>
      <View style={styles.row}>
        <View style={styles.half}>
          <BusinessField
            key={discountType}
            aria-label={t('quorvane.bonos.discount')}
            value={typed ?? (value > 0 ? stored : '')}
            onChangeText={type}
            format={isAmount ? numberFormat : undefined}
            inputMode="decimal"
            editable={!disabled}
            testID="package-template-value"
          />
        </View>
        <View style={styles.half}>
          <SegmentedControl
            options={[
              { value: 'percentage', label: '%' },
              { value: 'amount', label: currencySymbol(currency) },
            ]}
            value={discountType}
            onChange={(chosen) => {
              if (chosen === discountType) return;
              setTyped('');
              onChange({ discountType: chosen, value: 0 });
            }}
            disabled={disabled}
            testID="package-template-unit"
          />
        </View>
      </View>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1 },
});

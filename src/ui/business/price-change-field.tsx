import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import { currencySymbol, formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';
import { percentText } from '#/ui/format/percent-text';
import { SegmentedControl } from '#/ui/kit/segmented-control';
import { spacing } from '#/ui/theme/scales';

import { BusinessField } from './business-field';
import { LabelledField } from './labelled-field';

interface PriceChange {
  /** False for a part of the price, in percent. */
  isAmount: boolean;
  /** 0 for what is no number. */
  value: number;
}

interface PriceChangeFieldProps extends PriceChange {
  label: string;
  /** Another unit begins with 0. */
  onChange: (change: PriceChange) => void;
  currency: string;
  numberFormat: NumberFormat;
  disabled?: boolean;
  testID: string;
}

/** By how much a price changes: a part of it, or an amount. */
export function PriceChangeField(props: PriceChangeFieldProps) {
  const { label, isAmount, value, onChange, currency, numberFormat, disabled = false, testID } = props;
  const language = useLanguage();
  const [typed, setTyped] = useState<string | null>(null);
  const stored = isAmount ? formatPlainNumber(value, numberFormat) : percentText(value, language);
  const type = (text: string) => {
    setTyped(text);
    const number = isAmount ? parseMoneyInput(text, numberFormat) : Number(text.replace(',', '.'));
    onChange({ isAmount, value: Number.isFinite(number) ? number! : 0 });
  };
  return (
    <LabelledField label={label}>
      <View style={styles.row}>
        <View style={styles.half}>
          <BusinessField
            aria-label={label}
            value={typed ?? (value > 0 ? stored : '')}
            onChangeText={type}
            format={isAmount ? numberFormat : undefined}
            inputMode="decimal"
            placeholder="0"
            editable={!disabled}
            testID={`${testID}-value`}
          />
        </View>
        <View style={styles.half}>
          <SegmentedControl
            options={[
              { value: 'percent', label: '%' },
              { value: 'amount', label: currencySymbol(currency) },
            ]}
            value={isAmount ? 'amount' : 'percent'}
            onChange={(unit) => {
              if ((unit === 'amount') === isAmount) return;
              setTyped('');
              onChange({ isAmount: !isAmount, value: 0 });
            }}
            disabled={disabled}
            testID={`${testID}-unit`}
          />
        </View>
      </View>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  half: { flex: 1 },
});

import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { addPaymentLine, type PaymentCheck } from '#/modules/cash';
import { CLIENT_PAYMENT_METHODS } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessField } from '#/ui/business/business-field';
import { formatPlainNumber, type NumberFormat, parseMoneyInput } from '#/ui/format/money';
import { AppText } from '#/ui/kit/app-text';
import { ChoiceChips } from '#/ui/kit/choice-chips';
import { FailureText } from '#/ui/kit/failure-text';
import { IconButton } from '#/ui/kit/icon-button';
import { TextButton } from '#/ui/kit/text-button';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import type { PaymentInputLine } from './use-charge-form';

interface ChargePaymentsProps {
  payments: readonly PaymentInputLine[];
  /** Null while it isn't known. */
  remaining: number | null;
  numberFormat: NumberFormat;
  onChange: (payments: readonly PaymentInputLine[]) => void;
  /** How the payments compare with what remains. */
  check: PaymentCheck | null;
  /** The visit may be charged now and paid another day. */
  canPayLater: boolean;
  money: (amount: number) => string;
}

/** Splits what the client pays over several means of payment. */
export function ChargePayments(props: ChargePaymentsProps) {
  const { payments, remaining, numberFormat, onChange, check, canPayLater, money } = props;
  const t = useT();
  const styles = useStyles();
  const change = (index: number, line: Partial<PaymentInputLine>) =>
    onChange(payments.map((former, at) => (at === index ? { ...former, ...line } : former)));
  const add = () => {
    const lines = payments.map(({ method, text }) => ({
      method,
      amount: parseMoneyInput(text, numberFormat),
    }));
    const { method, amount } = addPaymentLine(lines, remaining ?? 0).at(-1)!;
    onChange([...payments, { method, text: amount === null ? '' : formatPlainNumber(amount, numberFormat) }]);
  };
  return (
    <BusinessCard title={t('quorvane.cash.charge.payment')} style={styles.card} testID="charge-payments">
      {payments.length === 0 && <AppText tone="secondary">{t('quorvane.cash.charge.no-payment')}</AppText>}
      {payments.map(({ method, text }, index) => (
        <View key={index} style={[styles.line, index > 0 && styles.further]}>
          <ChoiceChips
            label={t('quorvane.cash.method')}
            options={CLIENT_PAYMENT_METHODS.map((value) => ({
              value,
              label: t(`quorvane.cash.method.${value}`),
            }))}
            value={method}
            onChange={(chosen) => change(index, { method: chosen })}
            testID={`charge-payment-${index}-method`}
          />
          <View style={styles.amount}>
            <View style={styles.field}>
              <BusinessField
                value={text}
                onChangeText={(typed) => change(index, { text: typed })}
                format={numberFormat}
                placeholder="0"
                aria-label={t('quorvane.cash.charge.amount')}
                testID={`charge-payment-${index}-amount`}
              />
            </View>
            <IconButton
              icon="close-circle-outline"
              label={t('quorvane.cash.charge.remove-line')}
              onPress={() => onChange(payments.filter((_line, at) => at !== index))}
              testID={`charge-payment-${index}-remove`}
            />
          </View>
        </View>
      ))}
      {check?.kind === 'short' && (
        <AppText variant="small" bold role="status" style={styles.warning}>
          {t('quorvane.cash.charge.missing', { amount: money(check.missing) })}
        </AppText>
      )}
      {check?.kind === 'over' && (
        <FailureText>{t('quorvane.cash.charge.over', { amount: money(check.by) })}</FailureText>
      )}
      <View style={styles.links}>
        <TextButton title={t('quorvane.cash.charge.add-method')} onPress={add} testID="charge-payment-add" />
        {canPayLater && payments.length > 0 && (
          <TextButton
            title={t('quorvane.cash.charge.charge-only')}
            onPress={() => onChange([])}
            testID="charge-payment-later"
          />
        )}
      </View>
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  card: { gap: 14 },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 20,
    rowGap: 26,
  },
  line: { gap: 10 },
  further: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.borderStrong },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  field: { flex: 1 },
  warning: { color: colors.warningText },
}));

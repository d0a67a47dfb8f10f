import { StyleSheet, View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { type CashBreakdown, paymentMix } from '#/modules/finance';
import { Amount } from '#/ui/business/amount';
import { BusinessCard } from '#/ui/business/business-card';
import { formatPercent } from '#/ui/format/percent-text';
import { AppText } from '#/ui/kit/app-text';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { Swatch } from './swatch';

interface PaymentMixProps {
  cash: CashBreakdown;
  money: (amount: number) => string;
}

/** How much of today's takings was paid in which way. */
export function PaymentMix({ cash, money }: PaymentMixProps) {
  const t = useT();
  const language = useLanguage();
  const { primary, success, textMuted } = useColors();
  const colorOf = { cash: primary, card: success, credit: textMuted };
  const mix = paymentMix(cash);
  if (mix.length === 0) return null;
  return (
    <BusinessCard title={t('quorvane.finance.mix-title')} testID="finance-mix">
      <View aria-hidden style={styles.bar}>
        {mix.map(({ kind, share }) => (
          <View key={kind} style={{ flex: share, backgroundColor: colorOf[kind] }} />
        ))}
      </View>
      {mix.map(({ kind, amount, share }) => (
        <View key={kind} style={styles.line}>
          <Swatch color={colorOf[kind]} />
          <AppText tone="secondary" style={styles.label}>
            {t(`quorvane.finance.${kind}`)}
          </AppText>
          <Amount value={amount} money={money} />
          <AppText tone="secondary" style={styles.share}>
            {formatPercent(Math.round(share * 100), language)}
          </AppText>
        </View>
      ))}
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  bar: { height: 14, flexDirection: 'row', gap: 2, overflow: 'hidden', borderRadius: radii.pill },
  line: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  label: { flex: 1 },
  share: { flexShrink: 0, minWidth: 42, textAlign: 'right', fontVariant: ['tabular-nums'] },
});

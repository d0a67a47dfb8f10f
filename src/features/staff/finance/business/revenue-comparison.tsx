import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { comparisonBars, type EarningsSummary } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { PercentChange } from '#/ui/business/percent-change';
import { AppText } from '#/ui/kit/app-text';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { Swatch } from './swatch';

const PLOT_HEIGHT = 84;
const MIN_BAR_HEIGHT = 4;

/** This week and this month beside those before. */
export function RevenueComparison({ revenue }: { revenue: EarningsSummary }) {
  const t = useT();
  const colors = useColors();
  const periods = [
    {
      label: t('quorvane.finance.compare-week'),
      bars: comparisonBars(revenue.thisWeek, revenue.previousWeek),
    },
    {
      label: t('quorvane.finance.compare-month'),
      bars: comparisonBars(revenue.thisMonth, revenue.previousMonth),
    },
  ];
  const legend = [
    { color: colors.borderStrong, label: t('quorvane.finance.compare-previous') },
    { color: colors.primary, label: t('quorvane.finance.compare-current') },
  ];
  const bar = (share: number, backgroundColor: string) => (
    <View style={[styles.bar, { backgroundColor, height: Math.max(MIN_BAR_HEIGHT, share * PLOT_HEIGHT) }]} />
  );
  return (
    <BusinessCard title={t('quorvane.finance.compare-title')} testID="finance-comparison">
      <View style={styles.periods}>
        {periods.map(({ label, bars }) => (
          <View key={label} style={styles.period}>
            <View aria-hidden style={styles.plot}>
              {bar(bars.previous, colors.borderStrong)}
              {bar(bars.current, colors.primary)}
            </View>
            <View style={styles.line}>
              <AppText tone="secondary">{label}</AppText>
              <PercentChange change={bars.change} />
            </View>
          </View>
        ))}
      </View>
      <View aria-hidden style={styles.legend}>
        {legend.map(({ color, label }) => (
          <View key={label} style={styles.line}>
            <Swatch color={color} />
            <AppText variant="small" tone="secondary">
              {label}
            </AppText>
          </View>
        ))}
      </View>
    </BusinessCard>
  );
}

const styles = StyleSheet.create({
  periods: { flexDirection: 'row', gap: spacing.md },
  period: { flex: 1, alignItems: 'center', gap: spacing.sm, paddingTop: spacing.sm },
  plot: {
    height: PLOT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spacing.sm,
  },
  bar: { width: 34, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: spacing.lg, paddingTop: spacing.xs },
});

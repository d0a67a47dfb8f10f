import { View } from 'react-native';

import { useLanguage } from '#/core/texts/use-t';
import type { RecentActivity } from '#/modules/finance';
import { weekdayLetter } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface DailyTrendProps {
  days: RecentActivity['dailyTrend'];
  money: (amount: number) => string;
}

const MIN_HEIGHT_PERCENT = 4;

/** A bar for each day, as high as what it brought. */
export function DailyTrend({ days, money }: DailyTrendProps) {
  const language = useLanguage();
  const styles = useStyles();
  const top = Math.max(1, ...days.map(({ amount }) => amount));
  return (
    <View style={styles.days}>
      {days.map(({ date, amount }) => (
        <View key={date} role="img" aria-label={`${date}: ${money(amount)}`} style={styles.day}>
          <View style={styles.plot}>
            <View
              style={[styles.bar, { height: `${Math.max(MIN_HEIGHT_PERCENT, (amount / top) * 100)}%` }]}
            />
          </View>
          <AppText variant="caption" tone="tertiary">
            {weekdayLetter(date, language)}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  days: { flexDirection: 'row', gap: spacing.sm },
  day: { flex: 1, alignItems: 'center', gap: spacing.xs },
  plot: { width: '100%', height: 72, justifyContent: 'flex-end' },
  bar: { borderTopLeftRadius: 4, borderTopRightRadius: 4, backgroundColor: colors.primary },
}));

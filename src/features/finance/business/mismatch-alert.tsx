import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { BusinessFinance } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { useColors } from '#/ui/theme/use-colors';

interface MismatchAlertProps {
  finance: BusinessFinance;
  money: (amount: number) => string;
}

/** Tells of bookings that were charged otherwise than the business would have. */
export function MismatchAlert({ finance: { stats }, money }: MismatchAlertProps) {
  const t = useT();
  const styles = useStyles();
  const { warningText } = useColors();
  if (!stats?.mismatchCount) return null;
  const { mismatchCount: n, mismatchTotal } = stats;
  return (
    <BusinessCard tone="warning" style={styles.alert} testID="finance-mismatch">
      <Ionicons aria-hidden name="warning-outline" size={22} color={warningText} />
      <View style={styles.texts}>
        <AppText bold style={styles.text}>
          {n === 1 ? t('quorvane.finance.mismatch-one') : t('quorvane.finance.mismatch-many', { n })}
        </AppText>
        <AppText variant="small" style={styles.text}>
          {t('quorvane.finance.mismatch-hint', { amount: money(mismatchTotal) })}
        </AppText>
      </View>
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  alert: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  text: { color: colors.warningText },
}));

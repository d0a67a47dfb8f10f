import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import type { BusinessFinance } from '#/modules/finance';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { useColors } from '#/ui/theme/use-colors';

interface MismatchAlertProps {
  finance: BusinessFinance;
  money: (amount: number) => string;
}

/** Tells of bookings that were charged otherwise than the business would have. */
export function MismatchAlert({ finance: { stats }, money }: MismatchAlertProps) {
  const t = useT();
  const { warningText } = useColors();
  if (!stats?.mismatchCount) return null;
  const { mismatchCount: n, mismatchTotal } = stats;
  return (
    <BusinessCard rows tone="warning" testID="finance-mismatch">
      <BusinessRow
        title={n === 1 ? t('quorvane.finance.mismatch-one') : t('quorvane.finance.mismatch-many', { n })}
        subtitle={t('quorvane.finance.mismatch-hint', { amount: money(mismatchTotal) })}
        left={<Ionicons aria-hidden name="warning-outline" size={24} color={warningText} />}
      />
    </BusinessCard>
  );
}

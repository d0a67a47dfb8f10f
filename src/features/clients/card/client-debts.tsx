import { View } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { ClientVisit, PendingCharge } from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface ClientDebtsProps {
  owed: readonly PendingCharge[];
  total: number;
  /** Tell what is owed for, as far as they are known. */
  visits: readonly ClientVisit[];
  detailOf: ((visit: ClientVisit) => string) | null;
  today: string;
  money: (amount: number) => string;
}

/** The visits that a client hasn't paid in full. */
export function ClientDebts({ owed, total, visits, detailOf, today, money }: ClientDebtsProps) {
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  return (
    <>
      <BusinessCard tone="warning" style={styles.line} testID="client-debt">
        <AppText bold style={styles.warning}>
          {t('quorvane.clients.debt.title')}
        </AppText>
        <AppText bold style={styles.warning}>
          {t('quorvane.clients.debt.owes', { amount: money(total) })}
        </AppText>
      </BusinessCard>
      {owed.map(({ bookingGroupId, serviceDate, totalCharged, totalPaid, remaining }) => {
        const visit = visits.find((one) => one.bookingGroupId === bookingGroupId);
        const isOfOtherYear = serviceDate.slice(0, 4) !== today.slice(0, 4);
        return (
          <BusinessCard key={bookingGroupId} testID={`client-debt-${bookingGroupId}`}>
            <View style={styles.line}>
              <AppText bold>{dayLabel(serviceDate, language, isOfOtherYear)}</AppText>
              <AppText bold>{money(remaining)}</AppText>
            </View>
            {visit && detailOf && <AppText tone="secondary">{detailOf(visit)}</AppText>}
            <AppText variant="small" tone="tertiary">
              {t('quorvane.clients.debt.detail', { charged: money(totalCharged), paid: money(totalPaid) })}
            </AppText>
          </BusinessCard>
        );
      })}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: spacing.sm },
  warning: { color: colors.warningText },
}));

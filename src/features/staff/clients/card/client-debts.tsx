import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useLanguage, useT } from '#/core/texts/use-t';
import { clientDebt, type ClientVisit, type PendingCharge, pendingOf } from '#/modules/clients';
import { useCanCharge } from '#/queries/charge-statuses/use-can-charge';
import { BusinessButton } from '#/ui/business/business-button';
import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

interface ClientDebtsProps {
  companyId: string;
  clientId: string;
  charges: LocalFirstResult<PendingCharge[]>;
  /** Tell what is owed for, as far as they are known. */
  visits: readonly ClientVisit[];
  detailOf: ((visit: ClientVisit) => string) | null;
  today: string;
  money: (amount: number) => string;
}

/** The visits that a client hasn't paid in full. */
export function ClientDebts(props: ClientDebtsProps) {
  const { companyId, clientId, charges, visits, detailOf, today, money } = props;
  const t = useT();
  const language = useLanguage();
  const styles = useStyles();
  const router = useRouter();
  const canCharge = useCanCharge(companyId);
  const owed = pendingOf(charges.data ?? [], clientId);
  const isIncomplete = charges.data?.some((charge) => charge.isUnreadable && charge.clientId === clientId);
  if (charges.isError) {
    return (
      <>
        <SectionTitle title={t('quorvane.clients.debt.title')} />
        <FailedRead onRetry={charges.refetch} />
      </>
    );
  }
  if (owed.length === 0 && !isIncomplete) return null;
  return (
    <>
      <BusinessCard tone="warning" style={styles.line} testID="client-debt">
        <AppText bold style={styles.warning}>
          {t('quorvane.clients.debt.title')}
        </AppText>
        <AppText bold style={styles.warning}>
          {isIncomplete
            ? t('quorvane.cash.pending.incomplete')
            : t('quorvane.clients.debt.owes', { amount: money(clientDebt(owed, clientId)) })}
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
            {canCharge && (
              <BusinessButton
                variant="secondary"
                title={t('quorvane.clients.debt.charge')}
                onPress={() =>
                  router.push({
                    pathname: '/cobro',
                    params: { group: bookingGroupId, date: serviceDate, cashToday: '1' },
                  })
                }
                testID={`client-debt-charge-${bookingGroupId}`}
              />
            )}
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

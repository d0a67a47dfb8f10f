import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { BillingContext } from '#/features/cash/charge/use-billing-context';
import { byDay, pendingTotal, type PendingVisit } from '#/modules/cash';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { BillingRow } from './billing-row';
import type { usePendingVisits } from './use-pending-visits';
import { VisitList } from './visit-list';

interface PendingVisitsListProps {
  pending: ReturnType<typeof usePendingVisits>;
  /** Those of the pending visits that are looked for. */
  found: readonly PendingVisit[];
  today: string;
  names: BillingContext;
  money: (amount: number) => string;
}

/** What is still to be collected for visits up to today. */
export function PendingVisitsList({ pending, found, today, names, money }: PendingVisitsListProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const { items, isPending, isError, isSyncFailed, refetch } = pending;
  if (items.length === 0 && isPending) return <Loading />;
  if (items.length === 0 && isError) {
    return <Notice text={t('quorvane.cash.pending.load-failed')} onRetry={refetch} />;
  }
  const summary = { n: found.length, amount: money(pendingTotal(found)) };
  const isOfOtherYear = (date: string) => date.slice(0, 4) !== today.slice(0, 4);
  return (
    <>
      {isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} testID="billing-offline" />}
      <VisitList
        days={byDay(found).map(({ date, items: data }) => ({
          title: dayLabel(date, language, isOfOtherYear(date)),
          data,
        }))}
        header={
          items.length === 0 || isPending ? null : (
            <AppText bold testID="billing-summary">
              {t(
                found.length === 1
                  ? 'quorvane.cash.pending.summary-one'
                  : 'quorvane.cash.pending.summary-many',
                summary,
              )}
            </AppText>
          )
        }
        empty={
          items.length === 0 ? (
            <Notice icon="checkmark-circle-outline" text={t('quorvane.cash.pending.none')} />
          ) : undefined
        }
        footer={
          found.length === 0 ? null : (
            <AppText variant="small" tone="tertiary" style={{ paddingTop: 16 }}>
              {t('quorvane.cash.pending.footer')}
            </AppText>
          )
        }
        renderVisit={({ kind, bookingGroupId: group, date, startTime, clientName, bookings, amount }) => (
          <BillingRow
            id={group}
            startTime={startTime}
            clientName={clientName ?? t('quorvane.cash.pending.unknown-client')}
            bookings={bookings}
            note={kind === 'balance' ? t('quorvane.cash.pending.with-balance-hint') : undefined}
            state={kind === 'balance' ? 'pending' : 'none'}
            amount={money(amount)}
            names={names}
            onPress={() =>
              router.push({
                pathname: '/cobro',
                params: { group, date, ...(date !== today && { cashToday: '1' }) },
              })
            }
          />
        )}
        onRefresh={refetch}
      />
    </>
  );
}

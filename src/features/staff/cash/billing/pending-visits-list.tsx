import { useRouter } from 'expo-router';

import { useLanguage, useT } from '#/core/texts/use-t';
import type { BillingContext } from '#/features/staff/cash/charge/use-billing-context';
import { byDay, pendingTotal, type PendingVisit } from '#/modules/cash';
import { FailedRead } from '#/ui/business/failed-read';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { spacing } from '#/ui/theme/scales';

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
  const { items, isPending, isError, isIncomplete, isSyncFailed, refetch } = pending;
  if (items.length === 0 && isPending) return <Loading />;
  if (items.length === 0 && isError) {
    return <Notice text={t('quorvane.cash.pending.load-failed')} onRetry={refetch} />;
  }
  const summary = () => {
    if (isPending) return null;
    if (isIncomplete) return <FailedRead text={t('quorvane.cash.pending.incomplete')} onRetry={refetch} />;
    if (found.length === 0) return null;
    const text =
      found.length === 1 ? 'quorvane.cash.pending.summary-one' : 'quorvane.cash.pending.summary-many';
    return (
      <AppText bold testID="billing-summary">
        {t(text, { n: found.length, amount: money(pendingTotal(found)) })}
      </AppText>
    );
  };
  const isOfOtherYear = (date: string) => date.slice(0, 4) !== today.slice(0, 4);
  return (
    <>
      {isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} testID="billing-offline" />}
      <VisitList
        days={byDay(found).map(({ date, items: data }) => ({
          title: dayLabel(date, language, isOfOtherYear(date)),
          data,
        }))}
        header={summary()}
        empty={
          items.length > 0 ? (
            <Notice icon="search" text={t('quorvane.clients.no-results')} />
          ) : isIncomplete ? undefined : (
            <Notice icon="checkmark-circle-outline" text={t('quorvane.cash.pending.none')} />
          )
        }
        footer={
          found.length === 0 ? null : (
            <AppText variant="small" tone="tertiary" style={{ paddingTop: spacing.lg }}>
              {t('quorvane.cash.pending.footer')}
            </AppText>
          )
        }
        renderVisit={({ kind, bookingGroupId: group, date, ...visit }) => (
          <BillingRow
            id={group}
            startTime={visit.startTime}
            clientName={visit.clientName ?? t('quorvane.cash.pending.unknown-client')}
            bookings={visit.bookings}
            note={visit.isPartlyPaid ? t('quorvane.cash.pending.with-balance-hint') : undefined}
            state={kind === 'balance' ? 'pending' : 'none'}
            amount={money(visit.amount)}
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

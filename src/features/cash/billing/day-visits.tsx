import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import type { BillingContext } from '#/features/cash/charge/use-billing-context';
import { type BillingVisit, pendingToBill, visitChargeEntry } from '#/modules/cash';
import { FailedRead } from '#/ui/business/failed-read';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { BillingRow } from './billing-row';
import type { useDayVisits } from './use-day-visits';
import { VisitList } from './visit-list';

interface DayVisitsProps {
  date: string;
  today: string;
  day: ReturnType<typeof useDayVisits>;
  /** Those of the day's visits that are looked for. */
  found: readonly BillingVisit[];
  names: BillingContext;
}

/** The visits of a day, charged or not. */
export function DayVisits({ date, today, day, found, names }: DayVisitsProps) {
  const t = useT();
  const router = useRouter();
  const { visits, statusOf, areChargesUnreadable, isPending, isError, isSyncFailed, refetch } = day;
  if (isPending) return <Loading />;
  if (isError) return <Notice onRetry={refetch} />;
  const left = statusOf && pendingToBill(visits, statusOf);
  const open = ({ bookingGroupId: group, state, chargeable }: BillingVisit) => {
    const isAhead = date > today;
    const entry = { canBill: true, state, anyChargeable: chargeable, visitDate: date, today };
    // The ledger takes no money before the day of the visit.
    if (isAhead && !visitChargeEntry(entry).show) return undefined;
    return () =>
      router.push({ pathname: '/cobro', params: { group, date, ...(isAhead && { cashToday: '1' }) } });
  };
  return (
    <>
      {isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} testID="billing-offline" />}
      <VisitList
        days={found.length > 0 ? [{ data: found }] : []}
        header={
          left === null ? (
            areChargesUnreadable && visits.length > 0 ? (
              <FailedRead onRetry={refetch} />
            ) : null
          ) : (
            <AppText bold tone={left > 0 ? 'default' : 'success'} testID="billing-hint">
              {left === 0
                ? t('quorvane.cash.billing.nothing-pending')
                : t(left === 1 ? 'quorvane.cash.billing.pending-one' : 'quorvane.cash.billing.pending-many', {
                    n: left,
                  })}
            </AppText>
          )
        }
        empty={
          visits.length > 0 ? (
            <Notice icon="search" text={t('quorvane.clients.no-results')} />
          ) : (
            <Notice icon="calendar-outline" text={t('quorvane.cash.billing.empty')} />
          )
        }
        renderVisit={(visit) => (
          <BillingRow
            id={visit.bookingGroupId}
            startTime={visit.startTime}
            clientName={visit.clientName}
            bookings={visit.bookings}
            state={visit.chargeable ? visit.state : 'free'}
            names={names}
            onPress={open(visit)}
          />
        )}
        onRefresh={refetch}
      />
    </>
  );
}

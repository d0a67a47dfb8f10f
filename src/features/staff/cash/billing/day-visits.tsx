import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import type { BillingContext } from '#/features/staff/cash/charge/use-billing-context';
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
  const hint = () => {
    if (!statusOf) return areChargesUnreadable && visits.length > 0 ? <FailedRead onRetry={refetch} /> : null;
    const n = pendingToBill(visits, statusOf);
    const text = n === 1 ? 'quorvane.cash.billing.pending-one' : 'quorvane.cash.billing.pending-many';
    return (
      <AppText bold tone={n > 0 ? 'default' : 'success'} testID="billing-hint">
        {n === 0 ? t('quorvane.cash.billing.nothing-pending') : t(text, { n })}
      </AppText>
    );
  };
  const isAhead = date > today;
  // Before its day, the ledger takes no first charge of a visit.
  const opens = ({ state, chargeable }: BillingVisit) =>
    !isAhead ||
    visitChargeEntry({ canBill: true, state, anyChargeable: chargeable, visitDate: date, today }).show;
  const open = ({ bookingGroupId: group }: BillingVisit) =>
    router.push({ pathname: '/cobro', params: { group, date, ...(isAhead && { cashToday: '1' }) } });
  return (
    <>
      {isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} testID="billing-offline" />}
      <VisitList
        days={found.length > 0 ? [{ data: found }] : []}
        header={hint()}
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
            onPress={opens(visit) ? () => open(visit) : undefined}
          />
        )}
        onRefresh={refetch}
      />
    </>
  );
}

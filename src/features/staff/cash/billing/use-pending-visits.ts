import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { useLocalFirst } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS, bookingsInMonth } from '#/modules/agenda';
import { balancesOfExtended, pendingVisits } from '#/modules/cash';
import { useClientsAccess } from '#/modules/clients';
import { useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { cashKey } from '#/queries/charge-statuses/cash-key';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { usePendingCharges } from '#/queries/clients/use-pending-charges';
import { monthOf, monthRange, shiftMonth, type YearMonth } from '#/ui/format/calendar';

/** As the server calls them when they change. */
const UNBILLED_VISITS_COLLECTION = 'unbilledVisits';

/** The visits up to today that are not charged or not paid. */
export function usePendingVisits(companyId: string, today: string, enabled: boolean) {
  const { getLocalUnbilledVisitsUseCase, syncUnbilledVisitsUseCase, getUnbilledVisitsSyncedAtUseCase } =
    useContainer();
  const syncedAt = () => getUnbilledVisitsSyncedAtUseCase.execute(companyId);
  const unbilled = useLocalFirst(
    [...cashKey(companyId), 'unbilled-visits'],
    () => getLocalUnbilledVisitsUseCase.execute(companyId),
    () => syncUnbilledVisitsUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(UNBILLED_VISITS_COLLECTION, syncedAt, unbilled.refetch, enabled);
  useSyncTarget(AGENDA_COLLECTIONS.bookings, syncedAt, unbilled.refetch, enabled);
  const charges = usePendingCharges(companyId, enabled);
  const canReadClients = useClientsAccess()?.access.tab ?? true;
  const clients = useCompanyClients(companyId, enabled && canReadClients);
  const names = new Map(clients.data?.map(({ clientId, name }) => [clientId, name]));
  const extended = useExtendedVisits(companyId, today, enabled);

  const lists = [unbilled, charges];
  const known = [...(unbilled.data ?? []).filter(({ date }) => date <= today), ...(charges.data ?? [])];
  const extendedIds = new Set(extended.balances.map(({ bookingGroupId }) => bookingGroupId));
  const balances = (charges.data ?? [])
    .filter(({ bookingGroupId }) => !extendedIds.has(bookingGroupId))
    .map(({ serviceDate: date, ...charge }) => ({ ...charge, date }));
  return {
    items: pendingVisits({
      unbilled: unbilled.data ?? [],
      balances: [...balances, ...extended.balances],
      today,
      clientName: (clientId) => names.get(clientId) || null,
    }),
    isPending: lists.some((list) => list.isPending) || extended.isPending,
    isError: lists.some((list) => list.isError),
    /** Visits are missing among the items. */
    isIncomplete:
      [...lists, extended].some((list) => list.isError) || known.some(({ isUnreadable }) => isUnreadable),
    isSyncFailed: lists.some((list) => list.isSyncFailed && !list.isError),
    refetch: () => Promise.all([...lists, extended].map((list) => list.refetch())),
  };
}

/** Neither of the server's lists has a visit that was paid before it got another service: the last two months tell. */
function useExtendedVisits(companyId: string, today: string, enabled: boolean) {
  const thisMonth = monthOf(today);
  const lastMonth = shiftMonth(thisMonth, -1);
  const bookings = useBookingsBetween(
    { companyId, scope: 'company' },
    { from: monthRange(lastMonth).from, to: monthRange(thisMonth).to },
    today,
    enabled,
  );
  const former = useChargeStatuses(companyId, monthRange(lastMonth).from.slice(0, 7), enabled);
  const latest = useChargeStatuses(companyId, today.slice(0, 7), enabled);
  const reads = [bookings, former, latest];
  // A month may also hold what an earlier visit was charged in it, which isn't kept up there.
  const balancesIn = (month: YearMonth, charges: typeof latest) =>
    balancesOfExtended(bookingsInMonth(bookings.data ?? [], month), charges.data ?? new Map(), today);
  return {
    balances: [...balancesIn(lastMonth, former), ...balancesIn(thisMonth, latest)],
    isPending: reads.some((read) => read.isPending),
    isError: reads.some((read) => read.isError),
    refetch: () => Promise.all(reads.map((read) => read.refetch())),
  };
}

import type { AgendaOwner } from '#/modules/agenda';
import { billingVisits } from '#/modules/cash';
import { useAgendaDay } from '#/queries/agenda/use-agenda-bookings';
import { useChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';

/** The visits of a date and, unless that is left out, what was charged of them. Until that is known, `statusOf` is null. */
export function useDayVisits(owner: AgendaOwner, date: string, today: string, withCharges = true) {
  const bookings = useAgendaDay(owner, date, today);
  const statuses = useChargeStatuses(owner.companyId, date.slice(0, 7), withCharges);
  const charges = statuses.data;
  const statusOf = charges && ((bookingGroupId: string) => charges.get(bookingGroupId));
  return {
    visits: billingVisits(bookings.data ?? [], date, statusOf),
    statusOf,
    isPending: bookings.isPending,
    isError: bookings.isError,
    areChargesUnreadable: statuses.isError,
    isSyncFailed: bookings.isSyncFailed || (charges !== null && statuses.isSyncFailed),
    refetch: () => Promise.all([bookings.refetch(), statuses.refetch()]),
  };
}

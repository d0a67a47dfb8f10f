import { useAgendaDay } from '#/features/agenda/data/use-agenda-bookings';
import { useChargeStatuses } from '#/features/charge-statuses/use-charge-statuses';
import type { AgendaOwner } from '#/modules/agenda';
import { billingVisits } from '#/modules/cash';

/** The visits of a date and, unless that is left out, what was charged of them. */
export function useDayVisits(owner: AgendaOwner, date: string, today: string, withCharges = true) {
  const bookings = useAgendaDay(owner, date, today);
  const statuses = useChargeStatuses(owner.companyId, date.slice(0, 7), withCharges);
  const statusOf = (bookingGroupId: string) => statuses.data.get(bookingGroupId);
  return {
    visits: billingVisits(bookings.data ?? [], date, statusOf),
    statusOf,
    isPending: bookings.isPending,
    isError: bookings.isError,
    isSyncFailed: bookings.isSyncFailed || statuses.isSyncFailed,
    refetch: () => Promise.all([bookings.refetch(), statuses.refetch()]),
  };
}

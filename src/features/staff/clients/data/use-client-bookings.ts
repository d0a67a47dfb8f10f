import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS, type AgendaBooking, type AgendaOwner } from '#/modules/agenda';
import { agendaKey } from '#/queries/agenda/agenda-key';

/** A client's bookings of all times; reads nothing for those who may see nobody's (null). */
export function useClientBookings(
  owner: AgendaOwner | null,
  clientId: string,
): LocalFirstResult<AgendaBooking[]> {
  const { getLocalClientBookingsUseCase, syncClientBookingsUseCase, getClientBookingsSyncedAtUseCase } =
    useContainer();
  const { companyId = '', scope = '', members = '' } = owner ?? {};
  const enabled = owner !== null;
  const syncedAt = async () => owner && getClientBookingsSyncedAtUseCase.execute(owner, clientId);
  const bookings = useLocalFirst(
    [...agendaKey(companyId), scope, members, 'client', clientId],
    async () => owner && getLocalClientBookingsUseCase.execute(owner, clientId),
    async () => owner && syncClientBookingsUseCase.execute(owner, clientId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(AGENDA_COLLECTIONS.bookings, syncedAt, bookings.refetch, enabled);
  return bookings;
}

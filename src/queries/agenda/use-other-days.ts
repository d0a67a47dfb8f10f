import type { AgendaOwner } from '#/modules/agenda';

import { useVisitBookings } from './use-agenda-bookings';

/**
 * Which services of a visit lie on another day than it does, as far as the device knows: their days by the ids of the
 * bookings. Nothing can join such a visit, since the server chooses the day of what joins one.
 */
export function useOtherDays(
  owner: AgendaOwner,
  visit: { group: string | null; date: string },
): ReadonlyMap<string, string> {
  const { data } = useVisitBookings(owner, visit.group ?? '', visit.date);
  const elsewhere = (data ?? []).filter(
    ({ bookingGroupId, date }) => bookingGroupId === visit.group && date !== visit.date,
  );
  return new Map(elsewhere.map(({ id, date }) => [id, date]));
}

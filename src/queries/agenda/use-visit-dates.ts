import type { AgendaOwner } from '#/modules/agenda';

import { useVisitBookings } from './use-agenda-bookings';

/** The days on which the services of a visit lie, as far as the device knows. Others may have moved it since its date. */
export function useVisitDates(owner: AgendaOwner, visit: { group: string | null; date: string }): string[] {
  const { data } = useVisitBookings(owner, visit.group ?? '', visit.date);
  const services = (data ?? []).filter(({ bookingGroupId }) => bookingGroupId === visit.group);
  return [...new Set(services.map(({ date }) => date))];
}

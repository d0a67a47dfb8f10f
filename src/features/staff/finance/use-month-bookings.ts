import type { AgendaBooking, AgendaOwner } from '#/modules/agenda';
import { weekOf } from '#/modules/finance';
import { useAgendaMonth, useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { monthOf } from '#/ui/format/calendar';

/** The bookings of this month, which the agenda then shows at once. */
export function useMonthBookings(owner: AgendaOwner, today: string): readonly AgendaBooking[] {
  return useAgendaMonth(owner, monthOf(today)).data ?? [];
}

/** Also those of the whole week, which may begin before the month or end after it. Null as long as some aren't known. */
export function useMonthAndWeekBookings(owner: AgendaOwner, today: string): readonly AgendaBooking[] | null {
  const month = useAgendaMonth(owner, monthOf(today)).data;
  const week = useBookingsBetween(owner, weekOf(today)).data;
  if (!month || !week) return null;
  const others = week.filter(({ date }) => date.slice(0, 7) !== today.slice(0, 7));
  return others.length > 0 ? [...month, ...others] : month;
}

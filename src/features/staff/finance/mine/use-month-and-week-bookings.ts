import type { AgendaBooking, AgendaOwner } from '#/modules/agenda';
import { weekOf } from '#/modules/finance';
import { useAgendaMonth, useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { monthOf } from '#/ui/format/calendar';

/** The bookings of this month and of the whole week, which may reach beyond it. Null as long as some aren't known. */
export function useMonthAndWeekBookings(owner: AgendaOwner, today: string): readonly AgendaBooking[] | null {
  const month = useAgendaMonth(owner, monthOf(today)).data;
  const week = useBookingsBetween(owner, weekOf(today)).data;
  if (!month || !week) return null;
  const others = week.filter(({ date }) => date.slice(0, 7) !== today.slice(0, 7));
  return others.length > 0 ? [...month, ...others] : month;
}

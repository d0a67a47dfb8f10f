import type { AgendaBooking, AgendaOwner } from '#/modules/agenda';
import { monthOf, weekOf } from '#/modules/finance';
import { useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';

/**
 * The bookings of this month and of the whole week, which may begin before it or end after it. Those that the agenda
 * shows of the month are read ahead.
 */
export function useMonthBookings(owner: AgendaOwner, today: string): readonly AgendaBooking[] {
  const [week, month] = [weekOf(today), monthOf(today)];
  const dates = {
    from: week.from < month.from ? week.from : month.from,
    to: week.to > month.to ? week.to : month.to,
  };
  const { data } = useBookingsBetween(owner, dates, undefined, [month]);
  return data ?? [];
}

/*
 * Gathers what a screen about today needs: the agenda day view, a stretch of bookings around it
 * and the summary worked out from both.
 */
import { useBookingsBetween } from '#/features/agenda/data/use-agenda-bookings';
import { useAgendaDayView } from '#/features/agenda/day/use-agenda-day-view';
import { type AgendaAccess, daySummary } from '#/modules/agenda';
import { monthOf, monthRange, shiftDate } from '#/ui/format/calendar';

/** Today's agenda, what it comes to at this minute, and the bookings of the months around it. */
export function useTodaySummary(access: AgendaAccess, today: string) {
  const day = useAgendaDayView(access, today);
  const month = monthRange(monthOf(today));
  // The earlier of six days ago and the month's start, sorted as text: on 2026-03-03 that is
  // 2026-02-25, on 2026-03-20 it is 2026-03-01.
  const from = [shiftDate(today, -6), month.from].sort()[0]!;
  const recentBookings = useBookingsBetween(access.owner, { from, to: month.to }).data ?? [];
  const summary = daySummary({
    ...{ date: today, today, recentBookings },
    nowMinutes: day.nowMinutes,
    timeline: day.timeline,
    businessHours: day.businessHours,
    visible: access.visible,
    ownOnly: access.owner.scope === 'own',
    ownEmployeeId: day.ownEmployeeId,
  });
  return { ...day, summary, recentBookings };
}

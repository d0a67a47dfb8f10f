import { useAgendaDayView } from '#/features/staff/agenda/day/use-agenda-day-view';
import { type AgendaAccess, type AgendaOwner, daySummary, UNMARKED_DAYS } from '#/modules/agenda';
import { useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { shiftDate } from '#/ui/format/calendar';

/** Today's agenda, and what it and the last days come to at this minute. */
export function useTodaySummary(access: AgendaAccess, today: string) {
  const day = useAgendaDayView(access, today);
  const recent = useRecentBookings(access.owner, today);
  const summary = daySummary({
    date: today,
    today,
    recentBookings: recent.data ?? [],
    nowMinutes: day.nowMinutes,
    timeline: day.timeline,
    businessHours: day.businessHours,
    visible: access.visible,
    ownOnly: access.owner.scope === 'own',
    ownEmployeeId: day.ownEmployeeId,
  });
  // What they tell stands above the day.
  return { ...day, summary, isPending: day.isPending || recent.isPending };
}

/** Among which are those that nobody has marked. */
export function useRecentBookings(owner: AgendaOwner, today: string) {
  return useBookingsBetween(owner, { from: shiftDate(today, 1 - UNMARKED_DAYS), to: today });
}

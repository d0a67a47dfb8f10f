import { useAgendaBookings } from '#/features/agenda/data/use-agenda-bookings';
import { useDeviceDate } from '#/features/agenda/data/use-device-date';
import { useAgendaDayView } from '#/features/agenda/day/use-agenda-day-view';
import { type AgendaAccess, daySummary, windowForMonth } from '#/modules/agenda';
import { monthOf } from '#/ui/format/calendar';

/** Today's agenda, what it comes to at this minute, and the bookings of the months around it. */
export function useTodaySummary(access: AgendaAccess, today: string) {
  const day = useAgendaDayView(access, today);
  // The same window as the day's own, so that both are one read.
  const window = windowForMonth(monthOf(today), useDeviceDate());
  const recentBookings = useAgendaBookings(access.owner, window).data ?? [];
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

import { useCompanyClock } from '#/modules/accounts';
import { type AgendaAccess, type AgendaBooking, agendaWindow } from '#/modules/agenda';
import { useBookingsBetween } from '#/queries/agenda/use-agenda-bookings';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';

/** A booking that a change of the schedule would hit. */
export interface ScheduleConflictRow {
  id: string;
  date: string;
  /** From when to when. */
  time: string;
  client: string;
  /** Null for somebody whom nothing names any more. */
  artist: string | null;
}

/** The bookings from the company's today on, which a change of the schedule is checked against. */
export function useFutureBookings(access: AgendaAccess) {
  const { today } = useCompanyClock();
  const bookings = useBookingsBetween(access.owner, { from: today, to: agendaWindow(today).to }, today);
  const { artist } = useAgendaNames(access);
  return {
    today,
    bookings: bookings.data ?? [],
    /** Their last sync failed: others may have been made since. */
    areOld: bookings.isSyncFailed,
    row: ({ id, date, startTime, endTime, clientName, employeeId }: AgendaBooking): ScheduleConflictRow => ({
      id,
      date,
      time: `${startTime} – ${endTime}`,
      client: clientName,
      artist: artist(employeeId).name,
    }),
  };
}

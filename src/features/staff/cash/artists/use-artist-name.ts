import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';

/** Null as long as nothing names the artist, which may stay so. */
export function useArtistName(agenda: AgendaAccess, employeeId: string) {
  const { artist, isReading } = useAgendaNames(agenda);
  const { isSyncFailed } = useAgendaCalendarLists(agenda, []);
  const { name } = artist(employeeId);
  // Whoever may not read the artists can't tell who is one.
  const isUnknown = agenda.context.artists && name === null && !isReading && !isSyncFailed;
  return { name, isPending: name === null && isReading, isUnknown };
}

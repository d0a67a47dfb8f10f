import { useAgendaCalendarLists } from '#/features/agenda/data/use-agenda-calendar-lists';
import { useAgendaNames } from '#/features/agenda/data/use-agenda-names';
import type { AgendaAccess } from '#/modules/agenda';

/** Null as long as nothing names the artist, which may stay so. */
export function useArtistName(agenda: AgendaAccess, employeeId: string) {
  const { artist, isReading } = useAgendaNames(agenda);
  const { data, isSyncSettled, isSyncFailed } = useAgendaCalendarLists(agenda);
  const { name } = artist(employeeId);
  const isListed = data?.artists.some(({ id }) => id === employeeId);
  // Whoever may not read the artists can't tell who is one.
  const isUnknown = agenda.context.artists && !isListed && isSyncSettled && !isSyncFailed;
  return { name, isPending: name === null && isReading, isUnknown };
}

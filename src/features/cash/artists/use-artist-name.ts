import { useAgendaCalendarLists } from '#/features/agenda/data/use-agenda-calendar-lists';
import type { AgendaAccess } from '#/modules/agenda';

/** Null while the artists are being read, and for those who aren't among them. */
export function useArtistName(agenda: AgendaAccess, employeeId: string) {
  const { data, isPending, isSyncSettled, isSyncFailed } = useAgendaCalendarLists(agenda);
  const artist = data?.artists.find(({ id }) => id === employeeId);
  // Whoever may not read the artists can't tell who is one.
  const isUnknown = agenda.context.artists && !artist && isSyncSettled && !isSyncFailed;
  return { name: artist?.name ?? null, isPending, isUnknown };
}

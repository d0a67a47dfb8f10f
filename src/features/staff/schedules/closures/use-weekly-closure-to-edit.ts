import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';

export function useWeeklyClosureToEdit(access: AgendaAccess, id: string | null) {
  const { data, isSyncSettled, isSyncFailed, refetch } = useAgendaCalendarLists(access);
  const existing = data?.weeklyClosures.find((closure) => closure.id === id) ?? null;
  return {
    status: id === null || existing ? 'ready' : isSyncSettled ? 'missing' : 'loading',
    /** Null for a new closure. */
    existing,
    /** The last sync failed. */
    isOffline: isSyncFailed,
    refetch,
  } as const;
}

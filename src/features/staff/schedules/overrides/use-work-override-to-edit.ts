/*
 * Finds the override with the given id in the calendar lists. A null id is ready at once, and a
 * found override is ready even if the last sync failed. Otherwise the sync tells loading, failed
 * and missing apart.
 */
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';

export function useWorkOverrideToEdit(access: AgendaAccess, id: string | null) {
  const { data, isSyncSettled, isSyncFailed, refetch } = useAgendaCalendarLists(access);
  const existing = data?.workOverrides.find((override) => override.id === id) ?? null;
  const isReady = id === null || existing !== null;
  return {
    status: isReady ? 'ready' : !isSyncSettled ? 'loading' : isSyncFailed ? 'failed' : 'missing',
    /** Null for a new override. */
    existing,
    /** The last sync failed. */
    isOffline: isSyncFailed,
    refetch,
  } as const;
}

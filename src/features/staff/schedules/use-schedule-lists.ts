import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { AgendaAccess, CalendarLists } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';

/** Fails when nobody knows what stands in one of the lists that are shown, instead of taking it for empty. */
export function useScheduleLists(
  access: AgendaAccess,
  ...shown: CalendarLists['unread']
): LocalFirstResult<CalendarLists> {
  const lists = useAgendaCalendarLists(access, shown);
  const { data } = lists;
  const isUnknown = shown.some((name) => {
    const entries = [data?.[name] ?? []].flat();
    return data?.unread.includes(name) && entries.length === 0;
  });
  return isUnknown ? { ...lists, data: null, isError: true } : lists;
}

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS, type AgendaAccess, type CalendarLists } from '#/modules/agenda';

import { agendaKey } from './agenda-key';

/** What is shown, by default everything, counts as old when its latest state can't be read by this version of the app. */
export function useAgendaCalendarLists(
  { owner, context }: AgendaAccess,
  shown?: CalendarLists['unread'],
): LocalFirstResult<CalendarLists> {
  const { getLocalCalendarListsUseCase, syncCalendarListsUseCase } = useContainer();
  const { companyId } = owner;
  const { weeklyClosures, artists, hours, absenceTypes, services } = context;
  const lists = useLocalFirst(
    [...agendaKey(companyId), 'calendar-lists', weeklyClosures, artists, hours, absenceTypes, services],
    () => getLocalCalendarListsUseCase.execute(companyId, context),
    () => syncCalendarListsUseCase.execute(companyId, context),
    // There are none of artists and services.
    { followsNotices: weeklyClosures || hours },
  );
  useSyncTarget(AGENDA_COLLECTIONS.weeklyClosures, null, lists.refetch, weeklyClosures);
  useSyncTarget(AGENDA_COLLECTIONS.workOverrides, null, lists.refetch, weeklyClosures);
  useSyncTarget(AGENDA_COLLECTIONS.viewRanges, null, lists.refetch, hours);
  useSyncTarget(AGENDA_COLLECTIONS.businessHours, null, lists.refetch, hours);
  const isUnread = lists.data?.unread.some((name) => !shown || shown.includes(name)) ?? false;
  return { ...lists, isSyncFailed: lists.isSyncFailed || isUnread };
}

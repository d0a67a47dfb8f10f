import { type AgendaAccess, type AgendaContext, NO_CALENDAR_LISTS, windowForMonth } from '#/modules/agenda';
import type { YearMonth } from '#/ui/format/calendar';

import { useAgendaCalendarLists } from './use-agenda-calendar-lists';
import { useAgendaDayOffs } from './use-agenda-day-offs';
import { useDeviceDate } from './use-device-date';

/** What a month's bookings stand among, as far as it is known yet. */
export function useAgendaContext(
  access: AgendaAccess,
  month: YearMonth,
  today?: string,
): { data: AgendaContext; isPending: boolean; refetch: () => void } {
  const deviceDate = useDeviceDate();
  const lists = useAgendaCalendarLists(access);
  const dayOffs = useAgendaDayOffs(access, windowForMonth(month, today ?? deviceDate));
  return {
    data: { ...(lists.data ?? NO_CALENDAR_LISTS), dayOffs: dayOffs.data ?? [] },
    isPending: lists.isPending,
    refetch: () => {
      void lists.refetch();
      if (access.context.dayOffs) void dayOffs.refetch();
    },
  };
}

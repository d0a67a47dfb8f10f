import type { LocalFirstResult } from '#/core/query/use-local-first';
import { type AgendaAccess, type AgendaContext, NO_CALENDAR_LISTS } from '#/modules/agenda';
import { monthRange, type YearMonth } from '#/ui/format/calendar';

import { useAgendaCalendarLists } from './use-agenda-calendar-lists';
import { useAgendaDayOffs } from './use-agenda-day-offs';

interface ReadContext extends Pick<LocalFirstResult<unknown>, 'isPending' | 'isError' | 'isSyncFailed'> {
  data: AgendaContext;
  refetch: () => Promise<unknown>;
}

/** What a month's bookings stand among, as far as it is known yet. Without it, all that is closed looks free. */
export function useAgendaContext(access: AgendaAccess, month: YearMonth, today?: string): ReadContext {
  const lists = useAgendaCalendarLists(access);
  const dayOffs = useAgendaDayOffs(access, monthRange(month), today);
  const reads = access.context.dayOffs ? [lists, dayOffs] : [lists];
  return {
    data: { ...(lists.data ?? NO_CALENDAR_LISTS), dayOffs: dayOffs.data ?? [] },
    isPending: lists.isPending,
    isError: reads.some(({ isError }) => isError),
    isSyncFailed: reads.some(({ isSyncFailed }) => isSyncFailed),
    refetch: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { agendaKey } from '#/features/agenda/data/agenda-key';
import type { AgendaAccess, CalendarLists } from '#/modules/agenda';

interface ScheduleWrite<Argument> {
  send: (argument: Argument) => Promise<void>;
  /** Whether the server's lists say that it has done what was asked. */
  isDone: (lists: CalendarLists, argument: Argument) => boolean;
}

/** A write to the company's lists of hours and closures. */
export function useScheduleWrite<Argument>(
  { owner: { companyId }, context }: AgendaAccess,
  { send, isDone }: ScheduleWrite<Argument>,
) {
  const { syncCalendarListsUseCase } = useContainer();
  return useRefreshingWrite({
    send,
    isDone: async (argument: Argument) =>
      isDone(await syncCalendarListsUseCase.execute(companyId, context), argument),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

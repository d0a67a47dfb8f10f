import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { AgendaAccess, CalendarLists } from '#/modules/agenda';
import { agendaKey } from '#/queries/agenda/agenda-key';

interface ScheduleWrite<Argument> {
  /** Can read what the server has now: it replaces a record whole, and others may have changed the rest of it. */
  send: (argument: Argument, readLists: () => Promise<CalendarLists>) => Promise<void>;
  /** Whether the server's lists say that it has done what was asked. */
  isDone: (lists: CalendarLists, argument: Argument) => boolean;
}

/** A write to the company's lists of hours and closures. */
export function useScheduleWrite<Argument>(
  { owner: { companyId }, context }: AgendaAccess,
  { send, isDone }: ScheduleWrite<Argument>,
) {
  const { syncCalendarListsUseCase } = useContainer();
  const readLists = () => syncCalendarListsUseCase.execute(companyId, context);
  return useRefreshingWrite({
    send: (argument: Argument) => send(argument, readLists),
    isDone: async (argument) => isDone(await readLists(), argument),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

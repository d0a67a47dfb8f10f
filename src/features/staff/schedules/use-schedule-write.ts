import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { AgendaAccess, CalendarLists } from '#/modules/agenda';
import { agendaKey } from '#/queries/agenda/agenda-key';

interface ScheduleWrite<Argument> {
  /** What sets it apart from the company's other writes to its lists. */
  asked: (argument: Argument) => readonly unknown[];
  /** Can read what the server has now: it replaces a record whole, and others may have changed the rest of it. */
  send: (argument: Argument, readLists: () => Promise<CalendarLists>) => Promise<void>;
  /** Whether the server's lists say that it has done what was asked. */
  isDone: (lists: CalendarLists, argument: Argument) => boolean;
}

/** A write to the company's lists of hours and closures. The person's rights tell which of them can be asked. */
export function useScheduleWrite<Argument>(
  { owner: { companyId }, context }: AgendaAccess,
  { asked, send, isDone }: ScheduleWrite<Argument>,
) {
  const { syncCalendarListsUseCase } = useContainer();
  const readLists = () => syncCalendarListsUseCase.execute(companyId, context);
  return useRefreshedWrite({
    send: (argument: Argument) =>
      settleWrite({
        asked: [companyId, ...asked(argument)],
        send: () => send(argument, readLists),
        isDone: async () => isDone(await readLists(), argument),
      }),
    refresh: (client) => refreshAfterWrite(client, [agendaKey(companyId)]),
  });
}

import type { QueryClient, QueryKey } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { agendaKey } from '#/queries/agenda/agenda-key';
import { cashKey } from '#/queries/charge-statuses/cash-key';
import { clientsKey } from '#/queries/clients/clients-key';
import { financeKey } from '#/queries/finance/finance-key';

/** A write that moves money, and with it the company's books and figures. */
export function useMoneyWrite<Argument, Result>(
  companyId: string,
  send: (argument: Argument) => Promise<Result>,
) {
  const changed = [cashKey(companyId), financeKey(companyId)];
  return useRefreshedWrite({ send, refresh: (client) => refreshAfterWrite(client, changed) });
}

/**
 * One that also changes how a visit stands on the agenda, and what its client owes. `show` tells its screen what was
 * done: that goes on while all the rest is read again.
 */
export function useVisitWrite<Argument, Result>(
  companyId: string,
  send: (argument: Argument) => Promise<Result>,
  show?: (client: QueryClient, argument: Argument, result: Result) => Promise<void>,
) {
  const changed: QueryKey[] = [
    cashKey(companyId),
    financeKey(companyId),
    agendaKey(companyId),
    [...clientsKey(companyId), 'pending'],
  ];
  return useRefreshedWrite({
    send,
    show,
    refresh: async (client) => void refreshAfterWrite(client, changed),
  });
}

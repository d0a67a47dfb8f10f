import type { QueryKey } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useSettledWrite } from '#/core/query/use-settled-write';
import { agendaKey } from '#/features/agenda/data/agenda-key';
import { cashKey } from '#/features/charge-statuses/cash-key';
import { clientsKey } from '#/features/clients/data/clients-key';
import { financeKey } from '#/features/finance/finance-key';

/** A write that moves money, and with it the company's books and figures. `others` are read again as well. */
export function useMoneyWrite<Argument, Result>(
  companyId: string,
  send: (argument: Argument) => Promise<Result>,
  others: readonly QueryKey[] = [],
) {
  const changed = [cashKey(companyId), financeKey(companyId), ...others];
  return useSettledWrite({ send, refresh: (client) => refreshAfterWrite(client, changed) });
}

/** One that also changes how a visit stands on the agenda, and what its client owes. */
export function useVisitWrite<Argument, Result>(
  companyId: string,
  send: (argument: Argument) => Promise<Result>,
) {
  return useMoneyWrite(companyId, send, [agendaKey(companyId), [...clientsKey(companyId), 'pending']]);
}

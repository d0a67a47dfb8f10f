import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import type { ChargeStatus } from '#/modules/cash';
import { cashKey } from '#/queries/charge-statuses/cash-key';
import { showInChargeStatuses } from '#/queries/charge-statuses/use-charge-statuses';

import { useLedgerQuery } from './use-ledger-query';

/** What one visit was charged, by the ledger's own word. */
export function useChargeStatus(companyId: string, bookingGroupId: string) {
  const { getChargeStatusUseCase } = useContainer();
  return useLedgerQuery(statusKey(companyId, bookingGroupId), () =>
    getChargeStatusUseCase.execute(companyId, bookingGroupId),
  );
}

/** After a write, which must not be done again just because the ledger can't be read right then. */
export async function showChargeStatus(
  client: QueryClient,
  companyId: string,
  bookingGroupId: string,
  status: ChargeStatus,
): Promise<void> {
  const queryKey = statusKey(companyId, bookingGroupId);
  // A read from before the write would put back what it began with.
  await client.cancelQueries({ queryKey });
  client.setQueryData(queryKey, status);
  await showInChargeStatuses(client, companyId, { ...status, bookingGroupId });
}

function statusKey(companyId: string, bookingGroupId: string): string[] {
  return [...cashKey(companyId), 'charge-status-one', bookingGroupId];
}

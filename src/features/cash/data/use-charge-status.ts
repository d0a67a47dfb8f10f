import { useContainer } from '#/container/use-container';
import { cashKey } from '#/features/charge-statuses/cash-key';

import { useLedgerQuery } from './use-ledger-query';

/** What one visit was charged, by the ledger's own word. */
export function useChargeStatus(companyId: string, bookingGroupId: string) {
  const { getChargeStatusUseCase } = useContainer();
  return useLedgerQuery([...cashKey(companyId), 'charge-status-one', bookingGroupId], () =>
    getChargeStatusUseCase.execute(companyId, bookingGroupId),
  );
}

import { useContainer } from '#/container/use-container';
import { cashKey } from '#/queries/charge-statuses/cash-key';

import { useLedgerQuery } from './use-ledger-query';

/** What the business and an artist owe each other, by the ledger's own word. */
export function useArtistBalance(companyId: string, employeeId: string) {
  const { getArtistBalanceUseCase } = useContainer();
  return useLedgerQuery([...cashKey(companyId), 'artist-balance', employeeId], () =>
    getArtistBalanceUseCase.execute(companyId, employeeId),
  );
}

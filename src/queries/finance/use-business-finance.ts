import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import { ModuleCode, moduleOn, useAccountsStore } from '#/modules/accounts';
import type { BusinessFinance } from '#/modules/finance';

import { financeKey } from './finance-key';
import { useLedgerRead } from './use-ledger-read';

/** The artists' balances are read only for companies that keep them. */
export function useBusinessFinance(
  companyId: string,
  date: string,
  enabled: boolean,
): LocalFirstResult<BusinessFinance> {
  const { getLocalBusinessFinanceUseCase, syncBusinessFinanceUseCase } = useContainer();
  const paymentsOn = useAccountsStore((accounts) => moduleOn(accounts.companySession, ModuleCode.Payments));
  const read = useLedgerRead(
    [...financeKey(companyId), 'business', date, paymentsOn],
    () => getLocalBusinessFinanceUseCase.execute(companyId, date),
    () => syncBusinessFinanceUseCase.execute(companyId, date, paymentsOn),
    enabled,
  );
  return { ...read, isSyncFailed: read.isSyncFailed || Boolean(read.data?.isPartlyOld) };
}

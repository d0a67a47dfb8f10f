import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { ModuleCode, moduleOn, useAccountsStore } from '#/modules/accounts';
import { type BusinessFinance, LEDGER_COLLECTION } from '#/modules/finance';

import { financeKey } from './finance-key';

/** The artists' balances are read only for companies that keep them. */
export function useBusinessFinance(
  companyId: string,
  date: string,
  enabled: boolean,
): LocalFirstResult<BusinessFinance> {
  const { getLocalBusinessFinanceUseCase, syncBusinessFinanceUseCase } = useContainer();
  const paymentsOn = useAccountsStore((accounts) => moduleOn(accounts.companySession, ModuleCode.Payments));
  const finance = useLocalFirst(
    [...financeKey(companyId), 'business', date, paymentsOn],
    () => getLocalBusinessFinanceUseCase.execute(companyId, date),
    () => syncBusinessFinanceUseCase.execute(companyId, date, paymentsOn),
    { enabled, followsNotices: true },
  );
  useSyncTarget(LEDGER_COLLECTION, null, finance.refetch, enabled);
  return finance;
}

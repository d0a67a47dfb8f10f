import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { MyFinance } from '#/modules/finance';

import { financeKey } from './finance-key';
import { useLedgerRead } from './use-ledger-read';

/** What one of the staff earns; reads nothing for those who are none of the artists (null). */
export function useMyFinance(
  companyId: string,
  employeeId: string | null,
  date: string,
  enabled: boolean,
): LocalFirstResult<MyFinance> {
  const { getLocalMyFinanceUseCase, syncMyFinanceUseCase } = useContainer();
  const id = employeeId ?? '';
  const read = useLedgerRead(
    [...financeKey(companyId), 'mine', id, date],
    () => getLocalMyFinanceUseCase.execute(companyId, id),
    () => syncMyFinanceUseCase.execute(companyId, id, date),
    enabled && id !== '',
  );
  return { ...read, isSyncFailed: read.isSyncFailed || Boolean(read.data?.isPartlyOld) };
}

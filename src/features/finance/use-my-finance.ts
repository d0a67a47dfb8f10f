import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { LEDGER_COLLECTION, type MyFinance } from '#/modules/finance';

import { financeKey } from './finance-key';

/** What one of the staff earns; reads nothing for those who are none of the artists (null). */
export function useMyFinance(
  companyId: string,
  employeeId: string | null,
  date: string,
  enabled: boolean,
): LocalFirstResult<MyFinance> {
  const { getLocalMyFinanceUseCase, syncMyFinanceUseCase } = useContainer();
  const id = employeeId ?? '';
  const isRead = enabled && id !== '';
  const finance = useLocalFirst(
    [...financeKey(companyId), 'mine', id, date],
    () => getLocalMyFinanceUseCase.execute(companyId, id),
    () => syncMyFinanceUseCase.execute(companyId, id, date),
    { enabled: isRead, followsNotices: true },
  );
  useSyncTarget(LEDGER_COLLECTION, null, finance.refetch, isRead);
  return finance;
}

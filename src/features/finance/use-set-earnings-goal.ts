import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';

import { financeKey } from './finance-key';

export function useSetEarningsGoal(companyId: string, employeeId: string) {
  const { setEarningsGoalUseCase } = useContainer();
  const send = (monthlyAmount: number) =>
    setEarningsGoalUseCase.execute(companyId, employeeId, monthlyAmount);
  return useRefreshingWrite({
    send,
    // Setting it once more does no harm, and tells.
    isDone: async (monthlyAmount) => (await send(monthlyAmount)) === monthlyAmount,
    refresh: (client) => refreshAfterWrite(client, [financeKey(companyId)]),
  });
}

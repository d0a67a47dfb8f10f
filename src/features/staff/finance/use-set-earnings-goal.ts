import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import { financeKey } from '#/queries/finance/finance-key';

export function useSetEarningsGoal(companyId: string, employeeId: string) {
  const { setEarningsGoalUseCase } = useContainer();
  return useRefreshingWrite({
    send: (monthlyAmount: number) => setEarningsGoalUseCase.execute(companyId, employeeId, monthlyAmount),
    isRepeatable: true,
    refresh: (client) => refreshAfterWrite(client, [financeKey(companyId)]),
  });
}

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { financeKey } from '#/queries/finance/finance-key';

export function useSetEarningsGoal(companyId: string, employeeId: string) {
  const { setEarningsGoalUseCase } = useContainer();
  return useRefreshedWrite({
    send: (monthlyAmount: number) => setEarningsGoalUseCase.execute(companyId, employeeId, monthlyAmount),
    refresh: (client) => refreshAfterWrite(client, [financeKey(companyId)]),
  });
}

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { useSettledWrite } from '#/core/query/use-settled-write';
import { financeKey } from '#/queries/finance/finance-key';

export function useSetEarningsGoal(companyId: string, employeeId: string) {
  const { setEarningsGoalUseCase } = useContainer();
  return useSettledWrite({
    send: (monthlyAmount: number) => setEarningsGoalUseCase.execute(companyId, employeeId, monthlyAmount),
    refresh: (client) => refreshAfterWrite(client, [financeKey(companyId)]),
  });
}

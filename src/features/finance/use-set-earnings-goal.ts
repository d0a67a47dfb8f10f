import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useSettledWrite } from '#/core/query/use-settled-write';

import { financeKey } from './finance-key';

export function useSetEarningsGoal(companyId: string, employeeId: string) {
  const { setEarningsGoalUseCase } = useContainer();
  return useSettledWrite({
    send: (monthlyAmount: number) =>
      settleWrite({
        send: () => setEarningsGoalUseCase.execute(companyId, employeeId, monthlyAmount),
        // Whoever sets the same goal twice has that goal.
        isRepeatable: true,
      }),
    refresh: (client) => refreshAfterWrite(client, [financeKey(companyId)]),
  });
}

import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { serverChanges } from '#/core/server-changes';
import { cashKey } from '#/features/charge-statuses/cash-key';
import { financeKey } from '#/features/finance/finance-key';
import { type CashGateStep, snapshotFor } from '#/modules/cash';

const RETRY_MS = 5_000;
const CLEAR: CashGateStep = { kind: 'clear' };

interface CashGateState {
  /** Null as long as nothing is known of today. */
  step: CashGateStep | null;
  checking: boolean;
  recheck: () => Promise<unknown>;
}

/**
 * What has to happen before the register's books are in order. It is found out anew after each write of money, when
 * people return to the app, and until it is found out.
 */
export function useCashGate(
  companyId: string,
  today: string,
  requiresCashRegister: boolean,
  enabled = true,
): CashGateState {
  const { getLocalCashGateUseCase, checkCashGateUseCase } = useContainer();
  const client = useQueryClient();
  const meta = { persist: false };
  const stored = useQuery({
    queryKey: [...cashKey(companyId), 'gate-local'],
    queryFn: () => getLocalCashGateUseCase.execute(companyId),
    staleTime: Infinity,
    enabled,
    meta,
  });
  const queryKey = [...cashKey(companyId), 'gate', today, requiresCashRegister];
  const check = useQuery({
    queryKey,
    queryFn: async () => {
      const changes = serverChanges();
      const step = await checkCashGateUseCase.execute(companyId, today, requiresCashRegister);
      // It may have opened or closed a day by itself. Below "cash" lies this very query.
      if (serverChanges() !== changes) {
        void client.invalidateQueries({ queryKey: financeKey(companyId) });
      }
      return step;
    },
    staleTime: 0,
    refetchOnMount: 'always',
    retry: true,
    retryDelay: RETRY_MS,
    enabled,
    meta,
  });
  return {
    step: enabled ? (check.data ?? snapshotFor(stored.data ?? null, today)) : CLEAR,
    checking: check.isFetching,
    recheck: async () => {
      // One that waits for its next try would go on waiting.
      await client.cancelQueries({ queryKey, exact: true });
      return check.refetch();
    },
  };
}

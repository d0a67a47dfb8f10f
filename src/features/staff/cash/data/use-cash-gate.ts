import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { serverChanges } from '#/core/server-changes';
import { type CashGateStep, snapshotFor } from '#/modules/cash';
import { LEDGER_COLLECTION } from '#/modules/finance';
import { cashKey } from '#/queries/charge-statuses/cash-key';
import { financeKey } from '#/queries/finance/finance-key';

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
  const check = useQuery({
    queryKey: [...cashKey(companyId), 'gate', today, requiresCashRegister],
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
    // As long as something is left to do, notices have it checked, also when people return to the app.
    refetchOnWindowFocus: ({ state }) => state.data?.kind === 'clear',
    // A write waits for what it refreshes, and would wait for retries too.
    retry: false,
    refetchInterval: ({ state }) => state.status === 'error' && RETRY_MS,
    enabled,
    meta,
  });
  // What was found earlier may no longer hold: it counts where nothing newer can be found out.
  const found = check.isFetchedAfterMount ? (check.data ?? snapshotFor(stored.data ?? null, today)) : null;
  const step = enabled ? found : CLEAR;
  // A colleague may see to it on another phone.
  useSyncTarget(LEDGER_COLLECTION, null, check.refetch, step?.kind !== 'clear');
  return { step, checking: check.isFetching, recheck: check.refetch };
}

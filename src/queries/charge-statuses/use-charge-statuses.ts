import { useMemo } from 'react';

import { useContainer } from '#/container/use-container';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { ChargeStatus } from '#/modules/cash';
import { useLedgerRead } from '#/queries/finance/use-ledger-read';

import { cashKey } from './cash-key';

/**
 * What the visits of a month (YYYY-MM) were charged, by their `bookingGroupId`; a visit without a charge isn't there.
 * Null until it was read once: no visit is paid or unpaid then.
 */
export function useChargeStatuses(
  companyId: string,
  month: string,
  enabled = true,
): LocalFirstResult<ReadonlyMap<string, ChargeStatus>> {
  const { getLocalChargeStatusesUseCase, syncChargeStatusesUseCase } = useContainer();
  const { data, ...rest } = useLedgerRead(
    [...cashKey(companyId), 'charge-status', month],
    () => getLocalChargeStatusesUseCase.execute(companyId, month),
    () => syncChargeStatusesUseCase.execute(companyId, month),
    enabled,
  );
  // Lists are drawn anew with each other map.
  const statuses = useMemo(
    () => data && new Map(data.map((status) => [status.bookingGroupId, status])),
    [data],
  );
  return { ...rest, data: statuses };
}

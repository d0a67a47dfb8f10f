import { useMemo } from 'react';

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import type { ChargeStatus } from '#/modules/cash';
import { LEDGER_COLLECTION } from '#/modules/finance';

import { cashKey } from './cash-key';

type ChargeStatuses = ReadonlyMap<string, ChargeStatus>;

const NONE_YET: ChargeStatuses = new Map();

/** What the visits of a month (YYYY-MM) were charged, by their `bookingGroupId`; a visit without a charge isn't there. */
export function useChargeStatuses(
  companyId: string,
  month: string,
  enabled = true,
): LocalFirstResult<unknown> & { data: ChargeStatuses } {
  const { getLocalChargeStatusesUseCase, syncChargeStatusesUseCase } = useContainer();
  const { data, ...rest } = useLocalFirst(
    [...cashKey(companyId), 'charge-status', month],
    () => getLocalChargeStatusesUseCase.execute(companyId, month),
    () => syncChargeStatusesUseCase.execute(companyId, month),
    { enabled, followsNotices: true, isEmpty: () => false },
  );
  useSyncTarget(LEDGER_COLLECTION, null, rest.refetch, enabled);
  // Lists are drawn anew with each other map.
  const statuses = useMemo(
    () => (data ? new Map(data.map((status) => [status.bookingGroupId, status])) : NONE_YET),
    [data],
  );
  return { ...rest, data: statuses };
}

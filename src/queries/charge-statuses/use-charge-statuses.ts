import type { QueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';

import { useContainer } from '#/container/use-container';
import { changeShownList } from '#/core/query/change-shown';
import type { LocalFirstResult } from '#/core/query/use-local-first';
import type { ChargeStatus, ChargeStatusEntry } from '#/modules/cash';
import { useLedgerRead } from '#/queries/finance/use-ledger-read';

import { cashKey } from './cash-key';

/**
 * What the visits of a month (YYYY-MM) were charged, by their `bookingGroupId`; one without a charge may be missing.
 * Null until it was read once: no visit is paid or unpaid then.
 */
export function useChargeStatuses(
  companyId: string,
  month: string,
  enabled = true,
): LocalFirstResult<ReadonlyMap<string, ChargeStatus>> {
  const { getLocalChargeStatusesUseCase, syncChargeStatusesUseCase } = useContainer();
  const { data, ...rest } = useLedgerRead(
    [...statusesKey(companyId), month],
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

/**
 * After a write: until its month is read again, the visit would stand there as it was. It does no harm among those of
 * other months.
 */
export async function showInChargeStatuses(
  client: QueryClient,
  companyId: string,
  changed: ChargeStatusEntry,
): Promise<void> {
  const months = client.getQueryCache().findAll({
    queryKey: statusesKey(companyId),
    predicate: ({ queryKey }) => queryKey.at(-1) !== 'local',
  });
  await Promise.all(
    months.map(({ queryKey }) =>
      changeShownList<ChargeStatusEntry>(client, queryKey, (shown) => [
        ...shown.filter(({ bookingGroupId }) => bookingGroupId !== changed.bookingGroupId),
        changed,
      ]),
    ),
  );
}

function statusesKey(companyId: string): string[] {
  return [...cashKey(companyId), 'charge-status'];
}

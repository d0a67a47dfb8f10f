import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { CLIENTS_COLLECTIONS, type PendingCharge } from '#/modules/clients';

import { clientsKey } from './clients-key';

export function usePendingCharges(companyId: string, enabled = true): LocalFirstResult<PendingCharge[]> {
  const { getLocalPendingChargesUseCase, syncPendingChargesUseCase, getPendingChargesSyncedAtUseCase } =
    useContainer();
  const syncedAt = () => getPendingChargesSyncedAtUseCase.execute(companyId);
  const charges = useLocalFirst(
    [...clientsKey(companyId), 'pending'],
    () => getLocalPendingChargesUseCase.execute(companyId),
    () => syncPendingChargesUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.pendingCharges, syncedAt, charges.refetch, enabled);
  return charges;
}

import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { clientsKey } from '#/features/discounts/clients-key';
import { CLIENTS_COLLECTIONS, type PendingCharge } from '#/modules/clients';

export function usePendingCharges(companyId: string, enabled = true): LocalFirstResult<PendingCharge[]> {
  const { getLocalPendingChargesUseCase, syncPendingChargesUseCase, getPendingChargesSyncedAtUseCase } =
    useContainer();
  const charges = useLocalFirst(
    [...clientsKey(companyId), 'pending'],
    () => getLocalPendingChargesUseCase.execute(companyId),
    () => syncPendingChargesUseCase.execute(companyId),
    { enabled, followsNotices: true },
  );
  const syncedAt = () => getPendingChargesSyncedAtUseCase.execute(companyId);
  useSyncTarget(CLIENTS_COLLECTIONS.pendingCharges, syncedAt, charges.refetch, enabled);
  return charges;
}

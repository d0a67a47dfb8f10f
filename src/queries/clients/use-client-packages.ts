import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS } from '#/modules/agenda';
import { type ClientPackage, CLIENTS_COLLECTIONS } from '#/modules/clients';

import { clientsKey } from './clients-key';

/** What all clients of the company hold. */
export function useClientPackages(companyId: string, enabled = true): LocalFirstResult<ClientPackage[]> {
  const { getLocalClientPackagesUseCase, syncClientPackagesUseCase, getClientPackagesSyncedAtUseCase } =
    useContainer();
  const syncedAt = () => getClientPackagesSyncedAtUseCase.execute(companyId);
  const packages = useLocalFirst(
    [...clientsKey(companyId), 'packages'],
    () => getLocalClientPackagesUseCase.execute(companyId),
    () => syncClientPackagesUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.packages, syncedAt, packages.refetch, enabled);
  // A booking uses them up.
  useSyncTarget(AGENDA_COLLECTIONS.bookings, syncedAt, packages.refetch, enabled);
  return packages;
}

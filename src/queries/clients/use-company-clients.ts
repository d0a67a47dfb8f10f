import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { AGENDA_COLLECTIONS } from '#/modules/agenda';
import { CLIENTS_COLLECTIONS, type CompanyClient } from '#/modules/clients';

import { clientsKey } from './clients-key';

export const companyClientsKey = (companyId: string) => [...clientsKey(companyId), 'list'];

export function useCompanyClients(companyId: string, enabled = true): LocalFirstResult<CompanyClient[]> {
  const { getLocalClientsUseCase, syncClientsUseCase, getClientsSyncedAtUseCase } = useContainer();
  const syncedAt = () => getClientsSyncedAtUseCase.execute(companyId);
  const clients = useLocalFirst(
    companyClientsKey(companyId),
    () => getLocalClientsUseCase.execute(companyId),
    () => syncClientsUseCase.execute(companyId),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.clients, syncedAt, clients.refetch, enabled);
  // Whoever books for the first time becomes a client.
  useSyncTarget(AGENDA_COLLECTIONS.bookings, syncedAt, clients.refetch, enabled);
  return clients;
}

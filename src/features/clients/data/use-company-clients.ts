import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { clientsKey } from '#/features/discounts/clients-key';
import { AGENDA_COLLECTIONS } from '#/modules/agenda';
import { CLIENTS_COLLECTIONS, type CompanyClient } from '#/modules/clients';

export function useCompanyClients(companyId: string, enabled = true): LocalFirstResult<CompanyClient[]> {
  const { getLocalClientsUseCase, syncClientsUseCase, getClientsSyncedAtUseCase } = useContainer();
  const clients = useLocalFirst(
    [...clientsKey(companyId), 'list'],
    () => getLocalClientsUseCase.execute(companyId),
    () => syncClientsUseCase.execute(companyId),
    { enabled, followsNotices: true },
  );
  const syncedAt = () => getClientsSyncedAtUseCase.execute(companyId);
  useSyncTarget(CLIENTS_COLLECTIONS.clients, syncedAt, clients.refetch, enabled);
  // Whoever books for the first time becomes a client.
  useSyncTarget(AGENDA_COLLECTIONS.bookings, syncedAt, clients.refetch, enabled);
  return clients;
}

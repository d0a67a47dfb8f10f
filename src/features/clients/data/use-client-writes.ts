import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { hasFields } from '#/core/has-fields';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import {
  cleanBlockReason,
  cleanClientName,
  clientChanges,
  type ClientEdits,
  type CompanyClient,
} from '#/modules/clients';

import { clientsKey } from '#/features/discounts/clients-key';

interface ClientTexts {
  name: string;
  language: string | null;
}

export function useUpdateClient(companyId: string) {
  const { updateClientUseCase, syncClientsUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ client, edits }: { client: CompanyClient; edits: ClientEdits }) =>
      updateClientUseCase.execute(companyId, client, edits),
    isDone: async ({ client: { clientId }, edits }) =>
      (await syncClientsUseCase.execute(companyId)).some(
        (client) => client.clientId === clientId && hasFields(client, clientChanges(edits)),
      ),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

/** Gives the new client's `clientId`, once the list has them. */
export function useAddClient(companyId: string) {
  const { addClientUseCase, getLocalClientsUseCase, syncClientsUseCase } = useContainer();
  return useMutation({
    mutationFn: async (added: ClientTexts & { phone: string | null }, { client: queries }) => {
      const stored = await getLocalClientsUseCase.execute(companyId).catch(() => []);
      const others = new Set(stored.map(({ clientId }) => clientId));
      const clientId = await settleWrite({
        send: () => addClientUseCase.execute(companyId, added),
        // Should the answer be lost, the new client is told from others of that name.
        isDone: async () => {
          const name = cleanClientName(added.name);
          const clients = await syncClientsUseCase.execute(companyId);
          return (
            clients.find((client) => client.name === name && !others.has(client.clientId))?.clientId ?? false
          );
        },
      });
      await refreshAfterWrite(queries, [[...clientsKey(companyId), 'list']]);
      return clientId;
    },
  });
}

export function useSetClientBlock(companyId: string) {
  const { setClientBlockUseCase, syncClientsUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ clientId, blocked, reason }: { clientId: string; blocked: boolean; reason: string | null }) =>
      setClientBlockUseCase.execute(companyId, clientId, blocked, reason),
    isDone: async ({ clientId, blocked, reason }) => {
      const kept = blocked ? cleanBlockReason(reason) : null;
      return (await syncClientsUseCase.execute(companyId)).some(
        (client) =>
          client.clientId === clientId &&
          client.isBlocked === blocked &&
          (!blocked || client.blockReason === kept),
      );
    },
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

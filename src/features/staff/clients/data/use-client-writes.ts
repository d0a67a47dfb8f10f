import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { cleanClientName, type ClientEdits, type CompanyClient } from '#/modules/clients';
import { clientsKey } from '#/queries/clients/clients-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

interface ClientTexts {
  name: string;
  language: string | null;
}

export function useUpdateClient(companyId: string) {
  const { updateClientUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ client, edits }: { client: CompanyClient; edits: ClientEdits }) =>
      updateClientUseCase.execute(companyId, client, edits),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

interface NewClient extends ClientTexts, LastTry {
  phone: string | null;
}

/** Gives the new client's `clientId`, once the list has them. */
export function useAddClient(companyId: string) {
  const { addClientUseCase, syncClientsUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce(({ otherIds, ...added }: NewClient, inDoubt) =>
      saveNewRecord({
        // Whoever is there already keeps the phone that was typed first.
        otherIds: inDoubt && inDoubt.phone !== added.phone ? null : otherIds,
        readAll: () => syncClientsUseCase.execute(companyId),
        isLike: ({ name }) => name === cleanClientName(added.name),
        create: async () => ({ clientId: await addClientUseCase.execute(companyId, added) }),
      }),
    ),
    refresh: (client) => refreshAfterWrite(client, [[...clientsKey(companyId), 'list']]),
  });
}

export function useSetClientBlock(companyId: string) {
  const { setClientBlockUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ clientId, blocked, reason }: { clientId: string; blocked: boolean; reason: string | null }) =>
      setClientBlockUseCase.execute(companyId, clientId, blocked, reason),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

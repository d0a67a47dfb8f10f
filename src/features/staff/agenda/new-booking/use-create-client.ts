import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import { agendaKey } from '#/queries/agenda/agenda-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

interface NewClient extends LastTry {
  name: string;
  phone: string;
}

/** Enters somebody who has no account. */
export function useCreateClient(companyId: string) {
  const { createClientUseCase, searchClientsUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce(({ name, phone, otherIds }: NewClient, inDoubt) =>
      saveNewRecord({
        // A search for another name says nothing of who was there before under this one.
        otherIds: inDoubt && inDoubt.name !== name ? null : otherIds,
        readAll: () => searchClientsUseCase.execute(companyId, name),
        isLike: (client) => client.name === name.trim(),
        create: () => createClientUseCase.execute(companyId, name, phone),
      }),
    ),
    refresh: (client) => refreshAfterWrite(client, [[...agendaKey(companyId), 'clients']]),
  });
}

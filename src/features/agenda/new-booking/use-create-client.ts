import { useState } from 'react';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { useSettledWrite } from '#/core/query/use-settled-write';
import { agendaKey } from '#/features/agenda/data/agenda-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

interface NewClient extends LastTry {
  name: string;
  phone: string;
}

/** Enters somebody who has no account. */
export function useCreateClient(companyId: string) {
  const { createClientUseCase, searchClientsUseCase } = useContainer();
  // The last try knows only the others of that name: a client of another one would pass for the new one.
  const [triedName, setTriedName] = useState('');
  return useSettledWrite({
    send: useSavingOnce(({ name, phone, otherIds }: NewClient) => {
      setTriedName(name);
      return saveNewRecord({
        otherIds: name === triedName ? otherIds : undefined,
        readAll: () => searchClientsUseCase.execute(companyId, name),
        isLike: (client) => client.name === name.trim(),
        create: () => createClientUseCase.execute(companyId, name, phone),
      });
    }),
    refresh: (client) => refreshAfterWrite(client, [[...agendaKey(companyId), 'clients']]),
  });
}

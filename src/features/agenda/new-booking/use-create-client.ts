import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { settleWrite } from '#/core/query/settle-write';

/** Enters somebody who has no account. */
export function useCreateClient(companyId: string, maySearch: boolean) {
  const { createClientUseCase, searchClientsUseCase } = useContainer();
  return useMutation({
    mutationFn: async ({ name, phone }: { name: string; phone: string }) => {
      const search = () => searchClientsUseCase.execute(companyId, name);
      // Should the answer be lost, a new client is told from others of that name.
      const others = new Set(maySearch ? (await search()).map(({ id }) => id) : []);
      return settleWrite({
        send: () => createClientUseCase.execute(companyId, name, phone),
        isDone: async () =>
          (await search()).find((client) => client.name === name.trim() && !others.has(client.id)) ?? false,
      });
    },
  });
}

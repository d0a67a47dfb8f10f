import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { settleWrite } from '#/core/query/settle-write';
import { useRefreshingWrite } from '#/core/query/use-refreshing-write';
import type { PackageTemplate } from '#/modules/clients';

import { clientsKey } from '#/features/discounts/clients-key';

interface Assignment {
  clientId: string;
  template: PackageTemplate | null;
  /** For a template without a duration. */
  startAt: string | null;
  endAt: string | null;
}

export function useAssignPackage(companyId: string) {
  const { assignClientPackageUseCase, getLocalClientPackagesUseCase, syncClientPackagesUseCase } =
    useContainer();
  return useMutation({
    mutationFn: async ({ clientId, template, startAt, endAt }: Assignment, { client: queries }) => {
      const stored = await getLocalClientPackagesUseCase.execute(companyId).catch(() => []);
      const others = new Set(stored.map(({ id }) => id));
      await settleWrite({
        send: () => assignClientPackageUseCase.execute(companyId, clientId, template, startAt, endAt),
        isDone: async () =>
          (await syncClientPackagesUseCase.execute(companyId)).some(
            (held) => held.clientId === clientId && held.templateId === template?.id && !others.has(held.id),
          ),
      });
      await refreshAfterWrite(queries, [clientsKey(companyId)]);
    },
  });
}

export function useRemovePackage(companyId: string) {
  const { removeClientPackageUseCase, syncClientPackagesUseCase } = useContainer();
  return useRefreshingWrite({
    send: ({ clientId, packageId }: { clientId: string; packageId: string }) =>
      removeClientPackageUseCase.execute(companyId, clientId, packageId),
    isDone: async ({ packageId }) =>
      (await syncClientPackagesUseCase.execute(companyId)).every(({ id }) => id !== packageId),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

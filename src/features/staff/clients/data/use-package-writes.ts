import { useContainer } from '#/container/use-container';
import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { PackageTemplate } from '#/modules/clients';
import { clientsKey } from '#/queries/clients/clients-key';
import { useSavingOnce } from '#/ui/kit/use-saving-once';

interface Assignment extends LastTry {
  clientId: string;
  template: PackageTemplate | null;
  /** For a template without a duration. */
  startAt: string | null;
  endAt: string | null;
}

export function useAssignPackage(companyId: string) {
  const { assignClientPackageUseCase, syncClientPackagesUseCase } = useContainer();
  return useRefreshedWrite({
    send: useSavingOnce(({ clientId, template, startAt, endAt, otherIds }: Assignment) =>
      saveNewRecord({
        otherIds,
        readAll: () => syncClientPackagesUseCase.execute(companyId),
        isLike: (held) => held.clientId === clientId && held.templateId === template?.id,
        create: () => assignClientPackageUseCase.execute(companyId, clientId, template, startAt, endAt),
      }),
    ),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

export function useRemovePackage(companyId: string) {
  const { removeClientPackageUseCase } = useContainer();
  return useRefreshedWrite({
    send: ({ clientId, packageId }: { clientId: string; packageId: string }) =>
      removeClientPackageUseCase.execute(companyId, clientId, packageId),
    refresh: (client) => refreshAfterWrite(client, [clientsKey(companyId)]),
  });
}

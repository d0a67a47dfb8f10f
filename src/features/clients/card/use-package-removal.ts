import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/clients/data/client-error-key';
import { useRemovePackage } from '#/features/clients/data/use-package-writes';
import type { ClientPackage } from '#/modules/clients';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';

/** Takes packages from clients, once somebody has confirmed it. */
export function usePackageRemoval(companyId: string) {
  const t = useT();
  const { mutate, isPending, variables, error } = useRemovePackage(companyId);
  return {
    confirm: ({ id: packageId, clientId, name }: ClientPackage) =>
      confirmDeletion({
        title: t('quorvane.clients.package.remove-title'),
        message: t('quorvane.clients.package.remove-body', { name }),
        onDelete: () => mutate({ clientId, packageId }),
      }),
    isLeaving: ({ id }: ClientPackage) => isPending && variables.packageId === id,
    /** Why the last one is still there. */
    failure: error && t(clientErrorKey(error)),
  };
}

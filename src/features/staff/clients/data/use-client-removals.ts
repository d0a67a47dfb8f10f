import { useT } from '#/core/texts/use-t';
import type { AgendaOwner } from '#/modules/agenda';
import type { ClientPackage, StaffWaitlistEntry } from '#/modules/clients';
import { useRemovals } from '#/ui/business/use-removals';

import { clientErrorKey } from './client-error-key';
import { useRemovePackage } from './use-package-writes';
import { useRemoveFromWaitlist } from './use-waitlist-writes';

/** Takes packages from clients. */
export function usePackageRemovals(companyId: string) {
  const t = useT();
  const { mutateAsync: remove } = useRemovePackage(companyId);
  return useRemovals({
    remove: ({ id: packageId, clientId }: ClientPackage) => remove({ clientId, packageId }),
    question: ({ name }) => ({
      title: t('quorvane.clients.package.remove-title'),
      message: t('quorvane.clients.package.remove-body', { name }),
    }),
    errorKey: clientErrorKey,
  });
}

/** Takes clients off the waiting list. */
export function useWaitlistRemovals(owner: AgendaOwner) {
  const t = useT();
  const { mutateAsync: remove } = useRemoveFromWaitlist(owner);
  return useRemovals({
    remove: ({ id }: StaffWaitlistEntry) => remove(id),
    question: ({ clientName: name, serviceName: service }) => ({
      title: t('quorvane.staff-waitlist.remove-title'),
      message: t('quorvane.staff-waitlist.remove-body', { name, service }),
      button: t('quorvane.staff-waitlist.remove'),
    }),
    errorKey: clientErrorKey,
  });
}

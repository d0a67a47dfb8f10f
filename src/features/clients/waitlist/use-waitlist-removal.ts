import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { clientErrorKey } from '#/features/clients/data/client-error-key';
import { useRemoveFromWaitlist } from '#/features/clients/data/use-waitlist-writes';
import type { AgendaOwner } from '#/modules/agenda';
import type { StaffWaitlistEntry } from '#/modules/clients';
import { showAlert } from '#/ui/kit/show-alert';

/** Takes clients off the waiting list, once somebody has confirmed it. */
export function useWaitlistRemoval(owner: AgendaOwner) {
  const t = useT();
  const removal = useRemoveFromWaitlist(owner);
  const [leavingIds, setLeavingIds] = useState<readonly string[]>([]);

  const remove = async (entryId: string) => {
    setLeavingIds((ids) => [...ids, entryId]);
    await removal.mutateAsync(entryId).catch(() => {});
    setLeavingIds((ids) => ids.filter((id) => id !== entryId));
  };

  return {
    confirm: ({ id, clientName, serviceName }: StaffWaitlistEntry) =>
      showAlert({
        title: t('quorvane.staff-waitlist.remove-title'),
        message: t('quorvane.staff-waitlist.remove-body', { name: clientName, service: serviceName }),
        buttons: [
          { text: t('quorvane.common.cancel'), style: 'cancel' },
          {
            text: t('quorvane.staff-waitlist.remove'),
            style: 'destructive',
            onPress: () => void remove(id),
          },
        ],
      }),
    isLeaving: ({ id }: StaffWaitlistEntry) => leavingIds.includes(id),
    /** Why the last one is still there. */
    failure: removal.error && t(clientErrorKey(removal.error)),
  };
}

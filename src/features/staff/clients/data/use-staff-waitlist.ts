import { useContainer } from '#/container/use-container';
import { useSyncTarget } from '#/container/use-sync-target';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import type { AgendaOwner } from '#/modules/agenda';
import { CLIENTS_COLLECTIONS, type StaffWaitlistEntry } from '#/modules/clients';
import { clientsKey } from '#/queries/clients/clients-key';

/** Who waits, and who has waited; reads nothing for those who may see nobody's bookings (null). */
export function useStaffWaitlist(owner: AgendaOwner | null): LocalFirstResult<StaffWaitlistEntry[]> {
  const { getLocalStaffWaitlistUseCase, syncStaffWaitlistUseCase, getStaffWaitlistSyncedAtUseCase } =
    useContainer();
  const { companyId = '', scope = '', members = '' } = owner ?? {};
  const enabled = owner !== null;
  const syncedAt = async () => owner && getStaffWaitlistSyncedAtUseCase.execute(owner);
  const waitlist = useLocalFirst(
    [...clientsKey(companyId), 'waitlist', scope, members],
    async () => owner && getLocalStaffWaitlistUseCase.execute(owner),
    async () => owner && syncStaffWaitlistUseCase.execute(owner),
    { enabled, followsNotices: true, syncedAt },
  );
  useSyncTarget(CLIENTS_COLLECTIONS.waitlist, syncedAt, waitlist.refetch, enabled);
  return waitlist;
}

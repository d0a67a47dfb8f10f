import { useClientBookings } from '#/features/clients/data/use-client-bookings';
import { useClientPackages } from '#/features/clients/data/use-client-packages';
import { usePendingCharges } from '#/features/clients/data/use-pending-charges';
import { useStaffWaitlist } from '#/features/clients/data/use-staff-waitlist';
import type { AgendaAccess } from '#/modules/agenda';
import type { ClientsAccess } from '#/modules/clients';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';

interface ClientFileSource {
  companyId: string;
  access: ClientsAccess;
  agenda: AgendaAccess | null;
  waitlistAgenda: AgendaAccess | null;
  clientId: string;
}

/** What stands in a client's file; null what the person may not see, though it may still be on the device. */
export function useClientFile({ companyId, access, agenda, waitlistAgenda, clientId }: ClientFileSource) {
  const bookings = useClientBookings(agenda && agenda.owner, clientId);
  const charges = usePendingCharges(companyId, access.debts);
  const packages = useClientPackages(companyId, access.packages);
  const waitlist = useStaffWaitlist(waitlistAgenda && waitlistAgenda.owner);

  // A debt was paid meanwhile, or a visit was booked.
  useReturnToScreen(() => {
    void charges.refetch();
    void bookings.refetch();
  });

  const file = {
    bookings: agenda && bookings,
    charges: access.debts ? charges : null,
    packages: access.packages ? packages : null,
    waitlist: waitlistAgenda && waitlist,
  };
  const reads = Object.values(file).filter((read) => read !== null);
  return {
    ...file,
    isOffline: reads.some(({ isSyncFailed }) => isSyncFailed),
    refresh: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

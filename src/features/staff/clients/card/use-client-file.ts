import { useClientBookings } from '#/features/staff/clients/data/use-client-bookings';
import { useStaffWaitlist } from '#/features/staff/clients/data/use-staff-waitlist';
import type { AgendaAccess } from '#/modules/agenda';
import type { ClientsAccess } from '#/modules/clients';
import { useClientPackages } from '#/queries/clients/use-client-packages';
import { useCompanyClients } from '#/queries/clients/use-company-clients';
import { usePendingCharges } from '#/queries/clients/use-pending-charges';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';

export interface ClientFileSource {
  companyId: string;
  access: ClientsAccess;
  /** Null for those who see nobody's bookings. */
  agenda: AgendaAccess | null;
  /** The same, for the waiting list. */
  waitlistAgenda: AgendaAccess | null;
  clientId: string;
}

export type ClientFile = ReturnType<typeof useClientFile>;

/** All that is read of a client; null what the person may not see, though it may still be on the device. */
export function useClientFile({ companyId, access, agenda, waitlistAgenda, clientId }: ClientFileSource) {
  const clients = useCompanyClients(companyId);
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
    clients,
    bookings: agenda && bookings,
    charges: access.debts ? charges : null,
    packages: access.packages ? packages : null,
    waitlist: waitlistAgenda && waitlist,
  };
  const reads = Object.values(file).filter((read) => read !== null);
  return {
    ...file,
    client: clients.data?.find((one) => one.clientId === clientId),
    isOffline: reads.some(({ isSyncFailed }) => isSyncFailed),
    refresh: () => Promise.all(reads.map(({ refetch }) => refetch())),
  };
}

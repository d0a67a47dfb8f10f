import type { ClientPackage } from '#/modules/clients/records/package-schemas';

import { packagesOf, packageState } from './package-state';

interface TickedBooking {
  clientId: string;
  serviceId: string;
  date: string;
  /** The packages that it has. */
  packageIds: readonly string[];
}

/** The client's packages that staff tick by hand: those that fit the booking, and what it has already. */
export function packagesToTick(packages: readonly ClientPackage[], booking: TickedBooking): ClientPackage[] {
  const { clientId, serviceId, date, packageIds } = booking;
  return packagesOf(packages, clientId, date).filter((held) => {
    const { id, isInclude, serviceIds } = held;
    const covers = serviceIds.length === 0 || serviceIds.includes(serviceId);
    const fits = covers && packageState(held, date) === 'active';
    return !isInclude && (fits || packageIds.includes(id));
  });
}

import { priceAfter } from './prices';
import type { Booking, HeldPackage } from './records';
import type { World } from './world';

/** Lowers a booking's price by its client's packages: by the chosen ones, or else by those that need no asking. */
export function applyPackages(booking: Booking, world: World, chosenIds?: readonly string[]): void {
  const { companyId, personId, serviceId, date } = booking;
  for (const held of world.clientPackages) {
    const { id, name, startAt, endAt, status, maxServices, serviceIds } = held;
    const isOwn = held.companyId === companyId && held.clientId === personId;
    const isWanted = chosenIds ? chosenIds.includes(id) : held.isInclude;
    const covers = serviceIds.length === 0 || serviceIds.includes(serviceId);
    const isValid = status === 0 && startAt <= date && date <= endAt;
    const hasRoom = maxServices === null || withUses(held, world).usedCount < maxServices;
    if (!isOwn || !isWanted || !covers || !isValid || !hasRoom) continue;
    const price = priceAfter(booking.price, held);
    booking.packages.push({ id, name, delta: price - booking.price });
    booking.price = price;
  }
}

/** Counts what the bookings have used of it, beside what was used before them. */
export function withUses(held: HeldPackage, { bookings }: World): HeldPackage {
  const uses = bookings.filter(
    ({ status, packages }) => status !== 'cancelled' && packages.some(({ id }) => id === held.id),
  );
  return { ...held, usedCount: held.usedCount + uses.length };
}

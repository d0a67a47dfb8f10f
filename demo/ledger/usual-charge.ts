/*
 * Makes the moves that charge a whole visit in one go. It looks up the client, the services and
 * the artists, turns each booking into a charged service in cents, and leaves the moves themselves
 * to movesOfCharge.
 */
import { clientWith } from '../clients';
import { commissionOf, commissionOn } from '../commissions';
import type { Booking, Company } from '../records';
import type { World } from '../world';

import { type ChargedService, type Method, type Move, toCents } from './book';
import { movesOfCharge } from './moves-of-charge';

/** A visit at its prices and with the artists' commissions, of which a part is paid. */
export function usualCharge(
  company: Company,
  visit: readonly Booking[],
  world: World,
  partPaid: number,
  method: Method,
): Move[] {
  // The visit needs at least one booking; the client and the visit's id are taken from the first.
  const { personId: clientId, groupId: visitId } = visit[0]!;
  const clientName = clientWith(clientId, company.id, world)?.name ?? '';
  const services = visit.map((booking): ChargedService => {
    const service = company.services.find(({ id }) => id === booking.serviceId);
    const artist = company.employees.find(({ id }) => id === booking.employeeId);
    // A final price goes before the listed one, and the commission is worked out on it. The listed
    // price is kept beside it, so that reports can show the difference.
    const price = toCents(booking.finalPrice ?? booking.price);
    return {
      bookingId: booking.id,
      employeeId: booking.employeeId,
      employeeName: artist?.name ?? '',
      clientName,
      shortCode: service?.shortCode ?? service?.name.slice(0, 3).toUpperCase() ?? '—',
      description: service?.name ?? '',
      startTime: booking.startTime,
      price,
      registeredPrice: toCents(booking.price),
      commission: commissionOn(price, commissionOf(artist, booking.serviceId)),
      commissionNote: null,
    };
  });
  // The part is taken of the visit's sum, not service by service, and rounded once to whole cents:
  // half of 2,505 is paid as 1,253.
  const amount = Math.round(services.reduce((sum, { price }) => sum + price, 0) * partPaid);
  return movesOfCharge({ visitId, clientId, clientName, services, payments: [{ amount, method }] });
}

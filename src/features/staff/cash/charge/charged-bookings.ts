import type { AgendaBooking } from '#/modules/agenda';
import { type ChargeRow, type ChargeStatus, isChargeable } from '#/modules/cash';

export interface Visit {
  group: string;
  bookings: readonly AgendaBooking[];
  status: ChargeStatus;
}

/**
 * A visit's bookings with what the agenda doesn't tell of them yet. `rows` are those that the ledger holds, and
 * `finalPrices` belong to the bookings that were completed here.
 */
export function chargedBookings(
  { bookings, status: { chargedBookingIds, totalCharged } }: Visit,
  rows: readonly ChargeRow[],
  finalPrices: ReadonlyMap<string, number>,
): Visit['bookings'] {
  // Until a booking can be completed, the agenda has the price from before the charge.
  const chargedPrices = new Map(rows.map(({ bookingId, chargedAmount }) => [bookingId, chargedAmount]));
  const [onlyId, ...otherIds] = chargedBookingIds;
  if (onlyId && otherIds.length === 0) chargedPrices.set(onlyId, totalCharged);
  return bookings.map((booking) => {
    const finalPrice = finalPrices.get(booking.id);
    const isKnown = booking.status === 'completed' && !chargedBookingIds.includes(booking.id);
    if (isKnown || !isChargeable(booking.status)) return booking;
    if (finalPrice !== undefined) return { ...booking, status: 'completed', finalPrice };
    return { ...booking, finalPrice: chargedPrices.get(booking.id) ?? booking.finalPrice };
  });
}

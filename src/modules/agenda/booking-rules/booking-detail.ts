import { minutesOf } from '#/modules/agenda/minute-range';
import { byStartTime } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking, BookingDetail, VisitService } from '#/modules/agenda/records/types';

export function servicePrice({ price, finalPrice }: Pick<VisitService, 'price' | 'finalPrice'>): number {
  return finalPrice ?? price;
}

/** What the stored bookings tell of one, until the server does. */
export function localBookingDetail(id: string, bookings: readonly AgendaBooking[]): BookingDetail | null {
  const booking = bookings.find((row) => row.id === id);
  if (!booking) return null;
  const { date, bookingGroupId, clientId, clientName, clientPhone, price } = booking;
  const { start, end } = minutesOf(booking);
  const others = bookings.filter((row) => row.bookingGroupId === bookingGroupId && row.id !== id);
  return {
    id,
    date,
    bookingGroupId,
    clientId,
    clientName,
    clientPhone,
    catalogPrice: price,
    durationMinutes: end - start,
    services: [booking, ...others.sort(byStartTime)],
    discounts: [],
    promotionRuleIds: [],
    clientPackageIds: [],
  };
}

/** When the last of a visit's services ends, whatever became of it. */
export function visitEnd(services: readonly Pick<VisitService, 'endTime'>[]): string {
  return services.map(({ endTime }) => endTime).reduce((a, b) => (a > b ? a : b), '');
}

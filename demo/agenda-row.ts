import type { z } from 'zod';

import type { AgendaBookingDtoSchema } from '../src/modules/agenda/records/booking-schemas';
import { toTime } from '../src/ui/format/times';

import { clientWith } from './clients';
import type { Booking } from './records';
import { minutesOf } from './schedule';
import type { World } from './world';

export type AgendaRow = z.input<typeof AgendaBookingDtoSchema>;

/** As the staff's app numbers them. The clients' app has other numbers. */
export const STAFF_STATUSES: Booking['status'][] = [
  'pending',
  'completed',
  'noShow',
  'confirmed',
  'cancelled',
];

/** A booking as the staff see it. */
export function toAgendaRow(booking: Booking, world: World): AgendaRow {
  const client = clientWith(booking.personId, booking.companyId, world);
  const { end } = minutesOf(booking);
  const isDiscounted = booking.promotions.length + booking.packages.length > 0;
  return {
    id: booking.id,
    date: booking.date,
    startTime: `${booking.startTime}:00`,
    endTime: `${toTime(end)}:00`,
    employeeId: booking.employeeId,
    serviceId: booking.serviceId,
    status: STAFF_STATUSES.indexOf(booking.status) as AgendaRow['status'],
    bookingGroupId: booking.groupId,
    clientId: booking.personId,
    clientName: client?.name ?? '',
    clientPhone: client?.phone ?? '',
    price: listPrice(booking),
    finalPrice: booking.finalPrice ?? (isDiscounted ? booking.price : null),
    description: booking.note,
  };
}

/** Before the promotions and packages. */
export function listPrice({ price, promotions, packages }: Booking): number {
  return [...promotions, ...packages].reduce((sum, { delta }) => sum - delta, price);
}

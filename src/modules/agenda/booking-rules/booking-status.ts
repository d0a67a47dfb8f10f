import type { STAFF_STATUS_CODE } from '#/modules/agenda/records/booking-schemas';
import type { AgendaBooking, BookingStatus } from '#/modules/agenda/records/types';

/** Whether the booking keeps others out of its time. */
export function occupiesSlot({ status }: Pick<AgendaBooking, 'status'>): boolean {
  return status !== 'cancelled';
}

export function isPending(status: BookingStatus): boolean {
  return status === 'scheduled' || status === 'confirmed';
}

const STAFF_CHOICES: Record<BookingStatus, readonly (keyof typeof STAFF_STATUS_CODE)[]> = {
  scheduled: ['completed', 'no-show'],
  confirmed: ['completed', 'no-show'],
  completed: ['no-show', 'scheduled'],
  'no-show': ['completed', 'scheduled'],
  cancelled: [],
};

/** What the staff may make of a booking, in the order in which it is offered. */
export function staffStatusChoices(status: BookingStatus) {
  return STAFF_CHOICES[status];
}

import { minutesOf } from '#/modules/agenda/minute-range';
import type { AgendaBooking, AgendaClient } from '#/modules/agenda/records/types';

/** What the booking form begins with. */
export interface BookingStart {
  date: string;
  employeeId?: string;
  startTime?: string;
  /** The visit that the booking belongs to, or joins. */
  bookingGroupId?: string;
  client?: AgendaClient;
  /** Only for a booking that exists. */
  edit?: { bookingId: string; serviceId: string; description: string | null; durationMinutes: number };
}

export function editStart(booking: AgendaBooking): BookingStart {
  const { id, date, employeeId, startTime, bookingGroupId, serviceId, description } = booking;
  const { start, end } = minutesOf(booking);
  return {
    date,
    employeeId,
    startTime,
    bookingGroupId,
    client: { id: booking.clientId, name: booking.clientName, phone: booking.clientPhone || null },
    edit: { bookingId: id, serviceId, description, durationMinutes: end - start },
  };
}

/** Who is chosen in a form: the one that was asked for, or the only one there is. */
export function preselectedEmployee(wanted: string | null, candidates: readonly string[]): string | null {
  if (wanted !== null && candidates.includes(wanted)) return wanted;
  return candidates.length === 1 ? (candidates[0] ?? null) : null;
}

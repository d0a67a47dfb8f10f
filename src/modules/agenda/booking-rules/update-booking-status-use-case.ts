import type { BookingStatus } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';

import { staffStatusChoices } from './booking-status';

export class UpdateBookingStatusUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  async execute(
    companyId: string,
    bookingId: string,
    current: BookingStatus,
    next: BookingStatus,
  ): Promise<BookingStatus> {
    const choice = staffStatusChoices(current).find((status) => status === next);
    if (!choice) throw new Error(`No se puede pasar una cita de ${current} a ${next}.`);
    return this.bookings.updateBookingStatus(companyId, bookingId, choice);
  }
}

import type { CreatedBooking, NewBookingInput } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';

export class CreateAgendaBookingUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  /** With a group, the booking joins that visit, whose client and date it shares. */
  execute(
    companyId: string,
    booking: NewBookingInput,
    bookingGroupId: string | null,
  ): Promise<CreatedBooking> {
    if (bookingGroupId === null) return this.bookings.createVisit(companyId, booking);
    const { clientId: _client, date: _date, ...service } = booking;
    return this.bookings.addToVisit(companyId, bookingGroupId, service);
  }
}

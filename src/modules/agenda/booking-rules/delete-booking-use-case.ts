import { isMissing } from '#/core/http/http-error';
import { settleWrite } from '#/core/query/settle-write';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';

export class DeleteBookingUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  execute(companyId: string, bookingId: string): Promise<void> {
    return settleWrite({
      asked: ['deleteBooking', companyId, bookingId],
      send: () => this.bookings.deleteBooking(companyId, bookingId),
      isDone: () =>
        this.bookings.getBookingDetail(companyId, bookingId).then(
          () => false,
          (error) => {
            if (isMissing(error)) return true;
            throw error;
          },
        ),
    });
  }
}

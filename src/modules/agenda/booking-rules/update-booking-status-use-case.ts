import { settleWrite } from '#/core/query/settle-write';
import type { BookingStatus } from '#/modules/agenda/records/types';
import type { DeltaAgendaRepository } from '#/modules/agenda/server/delta-agenda-repository';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';

import { staffStatusChoices } from './booking-status';

export class UpdateBookingStatusUseCase {
  constructor(
    private readonly bookings: HttpAgendaBookingsRepository,
    private readonly agenda: Pick<DeltaAgendaRepository, 'setLocalBooking'>,
  ) {}

  async execute(
    companyId: string,
    bookingId: string,
    current: BookingStatus,
    next: BookingStatus,
  ): Promise<BookingStatus> {
    const choice = staffStatusChoices(current).find((status) => status === next);
    if (!choice) throw new Error(`No se puede pasar una cita de ${current} a ${next}.`);
    const told = await settleWrite({
      asked: ['updateBookingStatus', companyId, bookingId, choice],
      send: () => this.bookings.updateBookingStatus(companyId, bookingId, choice),
      isDone: async () => {
        const { services } = await this.bookings.getBookingDetail(companyId, bookingId);
        return services[0].status === choice;
      },
    });
    const status = told ?? choice;
    await this.agenda.setLocalBooking(companyId, bookingId, { status });
    return status;
  }
}

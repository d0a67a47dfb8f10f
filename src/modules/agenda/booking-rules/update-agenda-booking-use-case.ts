import { withToggles } from '#/core/toggles';
import type { BookingChanges, TickedDiscounts } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';
import { toMinutes } from '#/ui/format/times';

export class UpdateAgendaBookingUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  /** The server takes a booking whole: what isn't changed is sent as it is there now. */
  async execute(
    companyId: string,
    bookingId: string,
    changes: BookingChanges,
    { promotionRules = {}, clientPackages = {} }: Partial<TickedDiscounts> = {},
  ): Promise<void> {
    const detail = await this.bookings.getBookingDetail(companyId, bookingId);
    const [{ employeeId, serviceId, startTime, endTime, description }] = detail.services;
    const current = {
      employeeId,
      serviceId,
      date: detail.date,
      startTime,
      durationMinutes: toMinutes(endTime) - toMinutes(startTime),
      description,
    };
    const discounts = {
      promotionRuleIds: withToggles(detail.promotionRuleIds, promotionRules),
      clientPackageIds: withToggles(detail.clientPackageIds, clientPackages),
    };
    await this.bookings.updateBooking(companyId, bookingId, { ...current, ...changes }, discounts);
  }
}

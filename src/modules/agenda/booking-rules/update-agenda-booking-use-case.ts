import { hasFields } from '#/core/has-fields';
import { settleWrite } from '#/core/query/settle-write';
import { type Toggles, withToggles } from '#/core/toggles';
import type { BookingChanges, BookingDetail, TickedDiscounts } from '#/modules/agenda/records/types';
import type { HttpAgendaBookingsRepository } from '#/modules/agenda/server/http-agenda-bookings-repository';
import { toMinutes } from '#/ui/format/times';

export class UpdateAgendaBookingUseCase {
  constructor(private readonly bookings: HttpAgendaBookingsRepository) {}

  /** The server takes a booking whole: what isn't changed is sent as it is there now. */
  execute(
    companyId: string,
    bookingId: string,
    changes: BookingChanges,
    { promotionRules = {}, clientPackages = {} }: Partial<TickedDiscounts> = {},
  ): Promise<void> {
    const readNewest = () => this.bookings.getBookingDetail(companyId, bookingId);
    return settleWrite({
      asked: ['updateAgendaBooking', companyId, bookingId, changes, promotionRules, clientPackages],
      send: async () => {
        const newest = await readNewest();
        const fields = { ...fieldsOf(newest), ...changes };
        const discounts = {
          promotionRuleIds: withToggles(newest.promotionRuleIds, promotionRules),
          clientPackageIds: withToggles(newest.clientPackageIds, clientPackages),
        };
        await this.bookings.updateBooking(companyId, bookingId, fields, discounts);
      },
      isDone: async () => {
        const newest = await readNewest();
        return (
          hasFields(fieldsOf(newest), changes) &&
          areLaid(promotionRules, newest.promotionRuleIds) &&
          areLaid(clientPackages, newest.clientPackageIds)
        );
      },
    });
  }
}

function fieldsOf({ date, services }: BookingDetail) {
  const [{ employeeId, serviceId, startTime, endTime, description }] = services;
  const durationMinutes = toMinutes(endTime) - toMinutes(startTime);
  return { employeeId, serviceId, date, startTime, durationMinutes, description };
}

function areLaid(toggles: Toggles, ids: readonly string[]): boolean {
  return Object.keys(toggles).every((id) => ids.includes(id) === toggles[id]);
}

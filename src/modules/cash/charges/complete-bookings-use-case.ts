import { settleWrite } from '#/core/query/settle-write';
import type { createAgendaModule } from '#/modules/agenda';

import type { ChargeRow } from './charge-rows';
import type { DeltaBillingRepository } from './delta-billing-repository';

/** Marks charged bookings as completed on the agenda, with what they cost in the end. */
export class CompleteBookingsUseCase {
  constructor(
    private readonly billing: DeltaBillingRepository,
    private readonly agenda: Pick<ReturnType<typeof createAgendaModule>, 'getBookingDetailUseCase'>,
  ) {}

  /** Gives the bookings that could not be completed. */
  async execute(
    companyId: string,
    rows: readonly ChargeRow[],
    messageIds: readonly string[],
  ): Promise<string[]> {
    const ends = await Promise.allSettled(
      rows.map((row, at) => {
        // The same service twice would send its messages twice.
        const isFirst = rows.findIndex(({ serviceId }) => serviceId === row.serviceId) === at;
        return this.complete(companyId, row, isFirst ? messageIds : []);
      }),
    );
    return rows.filter((_row, at) => ends[at]?.status === 'rejected').map(({ bookingId }) => bookingId);
  }

  private async complete(
    companyId: string,
    { bookingId, chargedAmount: finalPrice, isDescribed, ...row }: ChargeRow,
    selectedEventTriggerIds: readonly string[],
  ): Promise<void> {
    const newest = isDescribed
      ? null
      : await this.agenda.getBookingDetailUseCase.execute(companyId, bookingId).catch(() => null);
    const usual = `${row.serviceShortCode} · ${row.employeeName}`;
    const known = row.description === usual ? null : row.description;
    const description = newest ? newest.services[0].description : known;
    const completion = { finalPrice, description: description || null, selectedEventTriggerIds };
    return settleWrite({
      send: () => this.billing.completeBooking(companyId, bookingId, completion),
      // Sent twice, it would have the client get the messages twice.
      isDone: async () => {
        const { services } = await this.agenda.getBookingDetailUseCase.execute(companyId, bookingId);
        return services[0].status === 'completed';
      },
    });
  }
}

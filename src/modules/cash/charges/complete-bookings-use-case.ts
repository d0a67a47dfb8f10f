import { isRefused } from '#/core/http/http-error';
import { settleWrite } from '#/core/query/settle-write';
import type { VisitService } from '#/modules/agenda';

import type { ChargeRow } from './charge-rows';
import type { DeltaBillingRepository } from './delta-billing-repository';
import { type BookingReader, newestServices } from './newest-services';

/** A booking that is charged but could not be marked as completed. */
export interface NotCompleted {
  bookingId: string;
  /** The person may not do that, so another try won't help. */
  isRefused: boolean;
}

/** Marks charged bookings of a visit as completed on the agenda, with what they cost in the end. */
export class CompleteBookingsUseCase {
  constructor(
    private readonly billing: DeltaBillingRepository,
    private readonly agenda: BookingReader,
  ) {}

  /** `services` are those of the visit, for whoever has just read them. */
  async execute(
    companyId: string,
    rows: readonly ChargeRow[],
    services?: readonly VisitService[],
  ): Promise<NotCompleted[]> {
    const [first] = rows;
    if (!first) return [];
    const newest =
      services ?? (await newestServices(this.agenda, companyId, first.bookingId).catch(() => []));
    const ends = await Promise.allSettled(
      rows.map((row) => {
        const booking = newest.find(({ id }) => id === row.bookingId);
        const note = booking ? booking.description : row.note;
        return this.complete(companyId, row, row.isDescribed ? row.description : note);
      }),
    );
    return ends.flatMap((end, at) =>
      end.status === 'rejected' ? [{ bookingId: rows[at]!.bookingId, isRefused: isRefused(end.reason) }] : [],
    );
  }

  private complete(
    companyId: string,
    { bookingId, chargedAmount: finalPrice, messageIds = [] }: ChargeRow,
    note: string | null,
  ): Promise<void> {
    const completion = { finalPrice, description: note || null, selectedEventTriggerIds: messageIds };
    return settleWrite({
      // Sent twice, it would have the client get the messages twice.
      asked: ['completeBooking', companyId, bookingId],
      send: () => this.billing.completeBooking(companyId, bookingId, completion),
      isDone: async () => {
        const { services } = await this.agenda.getBookingDetailUseCase.execute(companyId, bookingId);
        return services[0].status === 'completed';
      },
    });
  }
}

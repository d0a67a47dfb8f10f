import { isRefused } from '#/core/http/http-error';
import { settleWrite, UnknownOutcomeError } from '#/core/query/settle-write';
import type { BookingDetail, createAgendaModule } from '#/modules/agenda';

import type { ChargeRow } from './charge-rows';
import type { DeltaBillingRepository } from './delta-billing-repository';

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
    private readonly agenda: Pick<
      ReturnType<typeof createAgendaModule>,
      'getBookingDetailUseCase' | 'setLocalBookingUseCase'
    >,
  ) {}

  /** Whoever has just tried to read the visit hands over what came of it. */
  async execute(
    companyId: string,
    rows: readonly ChargeRow[],
    visit?: BookingDetail | null,
  ): Promise<NotCompleted[]> {
    const [first] = rows;
    if (!first) return [];
    // Nobody waits at the till for another try, so a slow line gets its time.
    const newest =
      visit === undefined
        ? await this.agenda.getBookingDetailUseCase.execute(companyId, first.bookingId).catch(() => null)
        : visit;
    const ends = await Promise.allSettled(
      rows.map(async (row) => {
        const booking = newest?.services.find(({ id }) => id === row.bookingId);
        // A colleague may have completed it since it was charged, with its price and its messages.
        if (row.alreadyCharged && !newest) throw new UnknownOutcomeError('No se sabe si ya está completada.');
        if (row.alreadyCharged && booking?.status === 'completed') {
          const { status, finalPrice } = booking;
          return this.agenda.setLocalBookingUseCase.execute(companyId, row.bookingId, { status, finalPrice });
        }
        const note = booking ? booking.description : row.note;
        return this.complete(companyId, row, row.isDescribed ? row.description : note);
      }),
    );
    return ends.flatMap((end, at) =>
      end.status === 'rejected' ? [{ bookingId: rows[at]!.bookingId, isRefused: isRefused(end.reason) }] : [],
    );
  }

  private async complete(
    companyId: string,
    { bookingId, chargedAmount: finalPrice, messageIds = [] }: ChargeRow,
    note: string | null,
  ): Promise<void> {
    const completion = { finalPrice, description: note || null, selectedEventTriggerIds: messageIds };
    await settleWrite({
      // Sent twice, it would have the client get the messages twice.
      asked: ['completeBooking', companyId, bookingId],
      send: () => this.billing.completeBooking(companyId, bookingId, completion),
      isDone: async () => {
        const { services } = await this.agenda.getBookingDetailUseCase.execute(companyId, bookingId);
        return services[0].status === 'completed';
      },
    });
    await this.agenda.setLocalBookingUseCase.execute(companyId, bookingId, {
      status: 'completed',
      finalPrice,
    });
  }
}

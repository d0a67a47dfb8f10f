import { ZodError } from 'zod';

import { atMost } from '#/core/at-most';
import type { BookingDetail, createAgendaModule } from '#/modules/agenda';
import { UnreadableVisitError } from '#/modules/cash/errors';

export type BookingReader = Pick<ReturnType<typeof createAgendaModule>, 'getBookingDetailUseCase'>;

/** Whoever stands at the till waits no longer for what is looked at before a charge. */
export const MAX_READ_MS = 5_000;

/** A booking with its whole visit, as they are now. Null when the network doesn't tell them: money goes on. */
export async function newestVisit(
  agenda: BookingReader,
  companyId: string,
  bookingId: string,
): Promise<BookingDetail | null> {
  try {
    const read = agenda.getBookingDetailUseCase.execute(companyId, bookingId);
    return (await atMost(MAX_READ_MS, read)) ?? null;
  } catch (cause) {
    if (cause instanceof ZodError) throw new UnreadableVisitError('', { cause });
    return null;
  }
}

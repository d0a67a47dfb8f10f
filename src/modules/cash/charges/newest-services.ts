import { ZodError } from 'zod';

import { atMost } from '#/core/at-most';
import type { createAgendaModule, VisitService } from '#/modules/agenda';
import { UnreadableVisitError } from '#/modules/cash/errors';

export type BookingReader = Pick<ReturnType<typeof createAgendaModule>, 'getBookingDetailUseCase'>;

const MAX_READ_MS = 5_000;

/** All services of a booking's visit, as they are now. None when the network doesn't tell them: money goes on. */
export async function newestServices(
  agenda: BookingReader,
  companyId: string,
  bookingId: string,
): Promise<readonly VisitService[]> {
  try {
    const read = agenda.getBookingDetailUseCase.execute(companyId, bookingId);
    return (await atMost(MAX_READ_MS, read))?.services ?? [];
  } catch (cause) {
    if (cause instanceof ZodError) throw new UnreadableVisitError('', { cause });
    return [];
  }
}

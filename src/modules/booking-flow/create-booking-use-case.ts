import { type BookingDraft, isComplete, toRequestItems } from './booking-draft';
import type { BookingResult } from './booking-schemas';
import { IncompleteBookingError } from './errors';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class CreateBookingUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  async execute(companyId: string, draft: BookingDraft, idempotencyKey: string): Promise<BookingResult> {
    if (!isComplete(draft)) throw new IncompleteBookingError();
    return this.bookingFlow.createBooking(companyId, draft.date, toRequestItems(draft), idempotencyKey);
  }
}

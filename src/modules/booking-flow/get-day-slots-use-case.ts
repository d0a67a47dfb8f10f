import { type BookingDraft, siblingsFor } from './booking-draft';
import type { TimeSlot } from './booking-schemas';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class GetDaySlotsUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  async execute(companyId: string, draft: BookingDraft, serviceId: string): Promise<TimeSlot[]> {
    const { items, date } = draft;
    const item = items.find(({ service }) => service.id === serviceId);
    if (!item || date === null) return [];
    const siblings = items.length === 1 ? null : siblingsFor(draft, serviceId);
    return this.bookingFlow.getDaySlots(companyId, serviceId, item.employee?.id ?? null, date, siblings);
  }
}

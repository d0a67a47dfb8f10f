import type { BookingDraft } from './booking-draft';
import type { DayAvailability } from './booking-schemas';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class GetMonthAvailabilityUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  /** `month` counts from 0. */
  execute(companyId: string, draft: BookingDraft, year: number, month: number): Promise<DayAvailability[]> {
    const items = draft.items.map(({ service, employee }) => ({
      serviceId: service.id,
      employeeId: employee?.id ?? null,
    }));
    return this.bookingFlow.getMonthAvailability(companyId, items, year, month + 1);
  }
}

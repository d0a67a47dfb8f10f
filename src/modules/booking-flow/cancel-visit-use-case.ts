import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class CancelVisitUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(visitId: string): Promise<void> {
    return this.bookingFlow.cancelVisit(visitId);
  }
}

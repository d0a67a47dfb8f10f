import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class ConfirmVisitUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(visitId: string): Promise<void> {
    return this.bookingFlow.confirmVisit(visitId);
  }
}

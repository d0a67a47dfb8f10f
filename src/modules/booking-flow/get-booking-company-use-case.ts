import type { BookingCompany } from './booking-schemas';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class GetBookingCompanyUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(slug: string): Promise<BookingCompany> {
    return this.bookingFlow.getCompany(slug);
  }
}

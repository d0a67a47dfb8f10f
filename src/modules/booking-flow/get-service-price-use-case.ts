import type { ServicePriceQuote } from './booking-schemas';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class GetServicePriceUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  /** Without a time, the price is that of the start of the day. */
  execute(
    companyId: string,
    serviceId: string,
    employeeId: string | null,
    date: string,
    time: string | null,
  ): Promise<ServicePriceQuote> {
    return this.bookingFlow.getServicePrice(companyId, serviceId, employeeId, date, time ?? '00:00');
  }
}

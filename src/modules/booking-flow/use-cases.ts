import type { BookingCompany, ServicePriceQuote } from './booking-schemas';
import type { ServiceCatalog } from './catalog-schemas';
import type { DeltaCatalogRepository } from './delta-catalog-repository';
import type { HttpBookingFlowRepository } from './http-booking-flow-repository';

export class GetBookingCompanyUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(slug: string): Promise<BookingCompany> {
    return this.bookingFlow.getCompany(slug);
  }
}

export class GetLocalCatalogUseCase {
  constructor(private readonly catalogs: DeltaCatalogRepository) {}

  execute(companyId: string): Promise<ServiceCatalog | null> {
    return this.catalogs.getLocal(companyId);
  }
}

export class SyncCatalogUseCase {
  constructor(private readonly catalogs: DeltaCatalogRepository) {}

  execute(companyId: string): Promise<ServiceCatalog> {
    return this.catalogs.sync(companyId);
  }
}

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

export class ConfirmVisitUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(visitId: string): Promise<void> {
    return this.bookingFlow.confirmVisit(visitId);
  }
}

export class CancelVisitUseCase {
  constructor(private readonly bookingFlow: HttpBookingFlowRepository) {}

  execute(visitId: string): Promise<void> {
    return this.bookingFlow.cancelVisit(visitId);
  }
}

import type { Infrastructure } from '#/core/infrastructure';

import { CancelVisitUseCase } from './cancel-visit-use-case';
import { ConfirmVisitUseCase } from './confirm-visit-use-case';
import { CreateBookingUseCase } from './create-booking-use-case';
import { DeltaCatalogRepository } from './delta-catalog-repository';
import { GetBookingCompanyUseCase } from './get-booking-company-use-case';
import { GetDaySlotsUseCase } from './get-day-slots-use-case';
import { GetLocalCatalogUseCase } from './get-local-catalog-use-case';
import { GetMonthAvailabilityUseCase } from './get-month-availability-use-case';
import { GetServicePriceUseCase } from './get-service-price-use-case';
import { HttpBookingFlowRepository } from './http-booking-flow-repository';
import { SyncCatalogUseCase } from './sync-catalog-use-case';

export function createBookingFlowModule({
  httpClient,
  rowStore,
}: Pick<Infrastructure, 'httpClient' | 'rowStore'>) {
  const bookingFlow = new HttpBookingFlowRepository(httpClient);
  const catalogs = new DeltaCatalogRepository(httpClient, rowStore);
  return {
    getBookingCompanyUseCase: new GetBookingCompanyUseCase(bookingFlow),
    getLocalCatalogUseCase: new GetLocalCatalogUseCase(catalogs),
    syncCatalogUseCase: new SyncCatalogUseCase(catalogs),
    getMonthAvailabilityUseCase: new GetMonthAvailabilityUseCase(bookingFlow),
    getDaySlotsUseCase: new GetDaySlotsUseCase(bookingFlow),
    getServicePriceUseCase: new GetServicePriceUseCase(bookingFlow),
    createBookingUseCase: new CreateBookingUseCase(bookingFlow),
    confirmVisitUseCase: new ConfirmVisitUseCase(bookingFlow),
    cancelVisitUseCase: new CancelVisitUseCase(bookingFlow),
  };
}

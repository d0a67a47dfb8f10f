import type { Infrastructure } from '#/core/infrastructure';

import { CreateBookingUseCase } from './create-booking-use-case';
import { DeltaCatalogRepository } from './delta-catalog-repository';
import { GetDaySlotsUseCase } from './get-day-slots-use-case';
import { GetMonthAvailabilityUseCase } from './get-month-availability-use-case';
import { HttpBookingFlowRepository } from './http-booking-flow-repository';
import {
  CancelVisitUseCase,
  ConfirmVisitUseCase,
  GetBookingCompanyUseCase,
  GetLocalCatalogUseCase,
  GetServicePriceUseCase,
  SyncCatalogUseCase,
} from './use-cases';

export function createBookingFlowModule({
  httpClient,
  rowStore,
  appLanguage,
}: Pick<Infrastructure, 'httpClient' | 'rowStore' | 'appLanguage'>) {
  const bookingFlow = new HttpBookingFlowRepository(httpClient);
  const catalogs = new DeltaCatalogRepository(httpClient, rowStore, appLanguage);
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

import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { BOOKING_COMPANIES_KEY } from '#/queries/booking/use-booking-company';
import { serviceCatalogKey } from '#/queries/booking/use-service-catalog';
import { postCategoriesKey } from '#/queries/company-content/use-post-options';
import { COMPANY_PROFILES_KEY } from '#/queries/company-profile/use-company-profile';

import { businessKey } from './business-key';

/** Reads a business's catalog again, and what consumers see of it on this device. */
export function refreshCatalog(client: QueryClient, companyId: string): Promise<void> {
  return refreshAfterWrite(client, [
    businessKey(companyId),
    serviceCatalogKey(companyId),
    BOOKING_COMPANIES_KEY,
    COMPANY_PROFILES_KEY,
    postCategoriesKey(companyId),
  ]);
}

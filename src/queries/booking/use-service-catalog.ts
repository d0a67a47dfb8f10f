import { useContainer } from '#/container/use-container';
import { type LocalFirstResult, useLocalFirst } from '#/core/query/use-local-first';
import { type EmployeeOption, employeesFor, type ServiceCatalog } from '#/modules/booking-flow';

import { BOOKING_KEY } from './booking-key';

export function serviceCatalogKey(companyId: string): string[] {
  return [...BOOKING_KEY, 'catalog', companyId];
}

/** Reads nothing as long as the company isn't known. */
export function useServiceCatalog(companyId: string | null | undefined): LocalFirstResult<ServiceCatalog> {
  const { getLocalCatalogUseCase, syncCatalogUseCase } = useContainer();
  const id = companyId ?? '';
  return useLocalFirst(
    serviceCatalogKey(id),
    () => getLocalCatalogUseCase.execute(id),
    () => syncCatalogUseCase.execute(id),
    { enabled: id !== '' },
  );
}

/** The artists who do a service; none until the catalog is there. */
export function useServiceEmployees(
  companyId: string | null | undefined,
  serviceId: string,
): LocalFirstResult<EmployeeOption[]> {
  const catalog = useServiceCatalog(companyId);
  return { ...catalog, data: employeesFor(catalog.data, serviceId) };
}

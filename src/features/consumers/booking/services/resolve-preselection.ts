import {
  type CatalogService,
  type EmployeeOption,
  employeesFor,
  type ServiceCatalog,
} from '#/modules/booking-flow';

export type Preselection =
  | { kind: 'none' }
  | { kind: 'service-only'; service: CatalogService }
  | { kind: 'both'; service: CatalogService; employee: EmployeeOption };

/** What the catalog still has of a service, and of an artist for it, that somebody wants to book. */
export function resolvePreselection(
  catalog: ServiceCatalog,
  serviceId: string,
  employeeId: string | null,
): Preselection {
  const service = catalog.services.find(({ id }) => id === serviceId);
  if (!service) return { kind: 'none' };
  const employee = employeesFor(catalog, serviceId).find(({ id }) => id === employeeId);
  return employee ? { kind: 'both', service, employee } : { kind: 'service-only', service };
}

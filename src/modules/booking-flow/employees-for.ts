import type { CatalogEmployee, ServiceCatalog } from './catalog-schemas';

/** An artist who does one service, at a price and in a time of their own. */
export interface EmployeeOption extends Omit<CatalogEmployee, 'services'> {
  price: number;
  durationMinutes: number;
}

/** The artists who do the service, by name. */
export function employeesFor(
  catalog: ServiceCatalog | null | undefined,
  serviceId: string,
): EmployeeOption[] {
  const options = (catalog?.employees ?? []).flatMap(({ services, ...employee }) => {
    const terms = services.find((service) => service.serviceId === serviceId);
    return terms ? { ...employee, price: terms.price, durationMinutes: terms.durationMinutes } : [];
  });
  return options.sort((a, b) => a.name.localeCompare(b.name));
}

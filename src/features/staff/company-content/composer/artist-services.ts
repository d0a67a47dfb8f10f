import type { ServiceCatalog } from '#/modules/booking-flow';

/** What an artist offers, in the catalog's order. */
export function artistServices(catalog: ServiceCatalog | null | undefined, employeeId: string | null) {
  const artist = catalog?.employees.find(({ id }) => id === employeeId);
  const offered = new Set(artist?.services.map(({ serviceId }) => serviceId));
  return (catalog?.services ?? []).filter(({ id }) => offered.has(id)).map(({ id, name }) => ({ id, name }));
}

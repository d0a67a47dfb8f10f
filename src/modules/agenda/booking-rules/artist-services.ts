import type { ServiceCatalog } from '#/modules/booking-flow';

import type { BookingStart } from './booking-start';

/** A service at an artist's own price and in their own time. */
export interface OfferedService {
  serviceId: string;
  name: string;
  durationMinutes: number;
  price: number;
}

export function artistServices(catalog: ServiceCatalog | null, employeeId: string | null): OfferedService[] {
  const names = new Map(catalog?.services.map(({ id, name }) => [id, name]));
  const artist = catalog?.employees.find(({ id }) => id === employeeId);
  return (artist?.services ?? []).flatMap(({ serviceId, durationMinutes, price }) => {
    const name = names.get(serviceId);
    return name === undefined ? [] : { serviceId, name, durationMinutes, price };
  });
}

/** A booking that keeps its service keeps its own length. */
export function durationFor(
  { serviceId, durationMinutes }: OfferedService,
  edit: BookingStart['edit'],
): number {
  return edit?.serviceId === serviceId ? edit.durationMinutes : durationMinutes;
}

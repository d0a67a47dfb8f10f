import { type EmployeeSet, hasEmployee } from '#/modules/agenda';
import { type EmployeeOption, employeesFor, type ServiceCatalog } from '#/modules/booking-flow';
import type { StaffWaitlistEntry } from '#/modules/clients/records/waitlist-schemas';
import type { ChipOption } from '#/ui/business/filter-options';

/** An artist who does a service, in a time of their own. */
export type ServiceArtist = Pick<EmployeeOption, 'id' | 'name' | 'durationMinutes'>;

/** The services for which somebody can wait: those of the artists whom the user may book for. */
export function waitlistServices(
  catalog: ServiceCatalog | null | undefined,
  bookable: EmployeeSet,
): ChipOption[] {
  const artists = (catalog?.employees ?? []).filter(({ id }) => hasEmployee(bookable, id));
  const offered = new Set(artists.flatMap(({ services }) => services.map(({ serviceId }) => serviceId)));
  return (catalog?.services ?? [])
    .filter(({ id }) => offered.has(id))
    .map(({ id, name }) => ({ id, name }))
    .sort((a, b) => a.name.localeCompare(b.name));
}

export function serviceArtists(
  catalog: ServiceCatalog | null | undefined,
  serviceId: string | null,
  bookable: EmployeeSet,
): ServiceArtist[] {
  return serviceId ? employeesFor(catalog, serviceId).filter(({ id }) => hasEmployee(bookable, id)) : [];
}

export function canRemoveEntry({ employeeId }: StaffWaitlistEntry, bookable: EmployeeSet): boolean {
  return hasEmployee(bookable, employeeId);
}

/** Nobody gets a second offer before they have answered the first. */
export function canOfferTo({ state }: StaffWaitlistEntry, artists: readonly ServiceArtist[]): boolean {
  return state === 'waiting' && artists.length > 0;
}

export function initialOfferArtist(
  { employeeId }: StaffWaitlistEntry,
  artists: readonly ServiceArtist[],
): string | null {
  return (artists.find(({ id }) => id === employeeId) ?? artists[0])?.id ?? null;
}

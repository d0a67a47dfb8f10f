import type { AgendaAccess, AgendaArtist, AgendaService, ArtistService } from '#/modules/agenda';
import type { ServiceCatalog } from '#/modules/booking-flow';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { useAgendaNames } from '#/queries/agenda/use-agenda-names';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';

/** What names the services and artists of visits that are charged. What nothing names any more is a dash. */
export interface BillingContext {
  services: readonly AgendaService[];
  artists: readonly AgendaArtist[];
  artistName: (employeeId: string) => string;
  /** The artist's terms for each service. Null when nobody can tell them. */
  artistServices: (employeeId: string) => readonly ArtistService[] | null;
  serviceName: (serviceId: string) => string;
  shortCode: (serviceId: string) => string;
  /** Those who do at least one service. */
  offering: ServiceCatalog['employees'];
}

export function useBillingContext(access: AgendaAccess): BillingContext {
  const lists = useAgendaCalendarLists(access).data;
  const catalog = useServiceCatalog(access.owner.companyId).data;
  const names = useAgendaNames(access);

  const services = new Map((lists?.services ?? []).map((service) => [service.id, service]));
  for (const { id, name, price } of catalog?.services ?? []) {
    if (services.has(id)) continue;
    services.set(id, { id, name, price, shortCode: name.slice(0, 3).toUpperCase(), isActive: true });
  }
  const artists = lists?.artists ?? [];
  return {
    services: [...services.values()],
    artists,
    artistName: (employeeId) => names.artist(employeeId).name ?? '—',
    artistServices: (employeeId) => artists.find(({ id }) => id === employeeId)?.services ?? null,
    serviceName: (serviceId) => services.get(serviceId)?.name ?? names.serviceName(serviceId) ?? '—',
    shortCode: (serviceId) => services.get(serviceId)?.shortCode ?? '—',
    offering: (catalog?.employees ?? []).filter((employee) => employee.services.length > 0),
  };
}

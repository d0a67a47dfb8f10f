import type { AgendaAccess, KnownArtist } from '#/modules/agenda';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { employeeAvatar } from '#/ui/business/employee-avatar';

import { useAgendaCalendarLists } from './use-agenda-calendar-lists';

/** An artist as the agenda draws one. */
export interface ShownArtist {
  id: string;
  /** Null for somebody whom nothing names any more. */
  name: string | null;
  color: string;
  photoBlobId: string | null;
  initials: string;
  isActive: boolean;
}

interface AgendaNames {
  artist: (employeeId: string) => ShownArtist;
  knownArtists: KnownArtist[];
  /** Not even one who could be booked; false while nobody knows. */
  hasNoArtists: boolean;
  serviceName: (serviceId: string) => string | null;
  /** Somebody whom nothing names may still get a name. */
  isReading: boolean;
}

/** Names what bookings only have ids of. The agenda's own list says more of an artist than the company's catalog. */
export function useAgendaNames(access: AgendaAccess): AgendaNames {
  const listsRead = useAgendaCalendarLists(access);
  const catalogRead = useServiceCatalog(access.owner.companyId);
  const lists = listsRead.data;
  const catalog = catalogRead.data;
  const everybody = [
    ...(catalog?.employees ?? []).map((employee) => ({ ...employee, color: null, isActive: true })),
    ...(lists?.artists ?? []),
  ];
  const artists = new Map(everybody.map((artist) => [artist.id, artist]));
  // The agenda's own list is there sooner.
  const named = [...(lists?.services ?? []), ...(catalog?.services ?? [])];
  const services = new Map(named.map(({ id, name }) => [id, name]));
  return {
    artist(id) {
      const known = artists.get(id);
      const avatar = employeeAvatar(id, known?.name ?? '');
      return {
        id,
        name: known?.name ?? null,
        color: known?.color ?? avatar.color,
        photoBlobId: known?.photoBlobId ?? null,
        initials: avatar.initials,
        isActive: known?.isActive ?? true,
      };
    },
    knownArtists: Array.from(artists.values(), ({ id, name, isActive }) => ({ id, name, isActive })),
    hasNoArtists: lists !== null && catalog !== null && !everybody.some(({ isActive }) => isActive),
    serviceName: (id) => services.get(id) ?? null,
    isReading: !listsRead.isSyncSettled || !catalogRead.isSyncSettled,
  };
}

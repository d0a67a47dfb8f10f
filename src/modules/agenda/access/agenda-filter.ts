import type { CompanySession } from '#/modules/accounts';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import type { AgendaOwner } from '#/modules/agenda/records/agenda-windows';

import { visibleEmployeeIds } from './visibility';

export const ALL_TYPES = ['appointment', 'off'] as const;

/** What the agenda shows: bookings, and absences with closures. */
export type EntryType = (typeof ALL_TYPES)[number];

export interface AgendaFilter {
  /** Null shows everybody. */
  artists: readonly string[] | null;
  types: readonly EntryType[];
}

export const NO_FILTER: AgendaFilter = { artists: null, types: ALL_TYPES };

/** Who sees the whole company and belongs to a squad starts with the squad. */
export function defaultFilter(scope: AgendaOwner['scope'], session: CompanySession | null): AgendaFilter {
  if (scope !== 'company' || !session?.squadEmployeeIds.length) return NO_FILTER;
  return { ...NO_FILTER, artists: [...(visibleEmployeeIds('squad', session) ?? [])] };
}

export function canFilterArtists(scope: AgendaOwner['scope']): boolean {
  return scope !== 'own';
}

/** Without the right to see absences or closures there are only bookings to show. */
export function canFilterTypes(readable: { dayOffs: boolean; weeklyClosures: boolean }): boolean {
  return readable.dayOffs || readable.weeklyClosures;
}

/** A stored filter without what the person can't see any more. */
export function sanitizeFilter(
  filter: AgendaFilter,
  allowed: EmployeeSet,
  scope: AgendaOwner['scope'],
): AgendaFilter {
  const types = filter.types.filter((type) => ALL_TYPES.includes(type));
  const artists = canFilterArtists(scope) ? filter.artists?.filter((id) => hasEmployee(allowed, id)) : null;
  return { artists: artists?.length ? artists : null, types: types.length > 0 ? types : ALL_TYPES };
}

export function filteredVisible(visible: EmployeeSet, { artists }: AgendaFilter): EmployeeSet {
  return artists ? new Set(artists.filter((id) => hasEmployee(visible, id))) : visible;
}

export function isFiltering({ artists, types }: AgendaFilter): boolean {
  return artists !== null || types.length < ALL_TYPES.length;
}

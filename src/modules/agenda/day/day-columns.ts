import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import type { AgendaBooking } from '#/modules/agenda/records/types';

export interface KnownArtist {
  id: string;
  name: string;
  isActive: boolean;
}

/** The employees of a day: oneself first, the others by name, those without a known name last. */
export function dayColumns({
  visible,
  ownEmployeeId,
  knownArtists,
  bookings,
  absenceEmployeeIds,
}: {
  visible: EmployeeSet;
  ownEmployeeId: string | null;
  knownArtists: readonly KnownArtist[];
  bookings: readonly AgendaBooking[];
  absenceEmployeeIds: readonly string[];
}): string[] {
  const usual = visible ?? knownArtists.filter(({ isActive }) => isActive).map(({ id }) => id);
  const busy = [...bookings.map(({ employeeId }) => employeeId), ...absenceEmployeeIds];
  const names = new Map(knownArtists.map(({ id, name }) => [id, name]));
  const rank = (id: string) => (id === ownEmployeeId ? 0 : names.has(id) ? 1 : 2);
  return [...new Set([...usual, ...busy.filter((id) => hasEmployee(visible, id))])].sort(
    (a, b) => rank(a) - rank(b) || (names.get(a) ?? '').localeCompare(names.get(b) ?? ''),
  );
}

import type { CompanySession } from '#/modules/accounts';
import { type EmployeeSet, hasEmployee } from '#/modules/agenda/employee-set';
import type { AgendaOwner } from '#/modules/agenda/records/agenda-windows';
import type { AgendaBooking } from '#/modules/agenda/records/types';

/** Whose agenda a person sees. */
export function visibleEmployeeIds(
  scope: AgendaOwner['scope'],
  { squadEmployeeIds, employeeId }: CompanySession,
): EmployeeSet {
  if (scope === 'company') return null;
  const visible = new Set(scope === 'squad' ? squadEmployeeIds : []);
  return employeeId ? visible.add(employeeId) : visible;
}

export function visibleBookings(
  bookings: readonly AgendaBooking[],
  visible: EmployeeSet,
): readonly AgendaBooking[] {
  return visible ? bookings.filter(({ employeeId }) => hasEmployee(visible, employeeId)) : bookings;
}

/** A short name for a set of employees. Stored collections bear it, so it must never change. */
export function membersKey(employeeIds: Iterable<string>): string {
  let hash = 5381;
  for (const character of [...employeeIds].sort().join()) {
    hash = (Math.imul(hash, 33) ^ character.charCodeAt(0)) >>> 0;
  }
  return hash.toString(36);
}

import { type EmployeeSet, hasEmployee, isNobody } from '../src/modules/agenda/employee-set';

import { ApiError } from './api-error';
import type { StaffMember } from './records';

/** Whom a right reaches: everybody, or the squad and the person, for whom its code has an ending each. */
function reachOf({ rights, squad, employeeId }: StaffMember, right: string): EmployeeSet {
  if (rights.includes(right)) return null;
  const reached = new Set(rights.includes(`${right}.squad`) ? squad : []);
  if (employeeId && rights.includes(`${right}.own`)) reached.add(employeeId);
  return reached;
}

/** Refuses whoever doesn't have the right for an employee, or for the whole business (null). */
export function demand(member: StaffMember, right: string, employeeId: string | null = null): void {
  if (!hasEmployee(reachOf(member, right), employeeId)) throw new ApiError(403, 'FORBIDDEN');
}

/** Whose bookings somebody may see. Refuses those who may see none. */
export function readableEmployees(member: StaffMember): EmployeeSet {
  const readable = reachOf(member, 'bookings.read');
  if (isNobody(readable)) throw new ApiError(403, 'FORBIDDEN');
  return readable;
}

/** Refuses whoever has none of the rights. */
export function demandAny({ rights }: StaffMember, wanted: RegExp): void {
  if (!rights.some((right) => wanted.test(right))) throw new ApiError(403, 'FORBIDDEN');
}

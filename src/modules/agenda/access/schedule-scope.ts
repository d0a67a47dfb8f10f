import { can, type CompanySession, type Permission } from '#/modules/accounts';
import type { EmployeeSet } from '#/modules/agenda/employee-set';

/** Whom a right reaches: everybody, or the squad and the person, for whom its code has an ending each. */
export function scheduleScope(
  session: CompanySession | null,
  companyId: string,
  code: Permission,
): EmployeeSet {
  const may = (ending: string) => can(session, companyId, `${code}${ending}` as Permission);
  if (may('')) return null;
  const reached = new Set(session && may('.squad') ? session.squadEmployeeIds : []);
  if (session?.employeeId && may('.own')) reached.add(session.employeeId);
  return reached;
}

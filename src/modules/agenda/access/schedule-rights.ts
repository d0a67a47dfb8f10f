import { can, type CompanySession, Permission } from '#/modules/accounts';
import { type EmployeeSet, hasEmployee, isNobody } from '#/modules/agenda/employee-set';

import { scheduleScope } from './schedule-scope';

/** For whom absences may be entered. */
export function absenceTargets(session: CompanySession | null, companyId: string): EmployeeSet {
  return scheduleScope(session, companyId, Permission.HolidaysCreate);
}

export function absenceEditTargets(session: CompanySession | null, companyId: string): EmployeeSet {
  return scheduleScope(session, companyId, Permission.HolidaysUpdate);
}

/** What may be done with an absence of an employee, or of the whole business (null). */
export function absenceActions(session: CompanySession | null, companyId: string, employeeId: string | null) {
  const deletable = scheduleScope(session, companyId, Permission.HolidaysDelete);
  return {
    edit: hasEmployee(absenceEditTargets(session, companyId), employeeId),
    delete: hasEmployee(deletable, employeeId),
  };
}

export function canCreateAbsences(session: CompanySession | null, companyId: string): boolean {
  return !isNobody(absenceTargets(session, companyId));
}

export function canCloseBusiness(session: CompanySession | null, companyId: string): boolean {
  return absenceTargets(session, companyId) === null;
}

/** For whom weekly closures and own working hours may be entered. */
export function weeklyClosureTargets(session: CompanySession | null, companyId: string): EmployeeSet {
  return scheduleScope(session, companyId, Permission.WeeklyClosuresCreate);
}

export function weeklyClosureEditTargets(session: CompanySession | null, companyId: string): EmployeeSet {
  return scheduleScope(session, companyId, Permission.WeeklyClosuresUpdate);
}

export function weeklyClosureActions(
  session: CompanySession | null,
  companyId: string,
  employeeId: string | null,
) {
  const deletable = scheduleScope(session, companyId, Permission.WeeklyClosuresDelete);
  return {
    edit: hasEmployee(weeklyClosureEditTargets(session, companyId), employeeId),
    delete: hasEmployee(deletable, employeeId),
  };
}

export function canCreateWeeklyClosures(session: CompanySession | null, companyId: string): boolean {
  return !isNobody(weeklyClosureTargets(session, companyId));
}

export function canEditBusinessHours(session: CompanySession | null, companyId: string): boolean {
  return can(session, companyId, Permission.BusinessHoursUpdate);
}

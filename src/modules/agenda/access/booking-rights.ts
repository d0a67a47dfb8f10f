import { can, type CompanySession, Permission } from '#/modules/accounts';
import { isPending } from '#/modules/agenda/booking-rules/booking-status';
import { type EmployeeSet, hasEmployee, isNobody } from '#/modules/agenda/employee-set';
import type { VisitService } from '#/modules/agenda/records/types';

import { scheduleScope } from './schedule-scope';

export function bookableEmployees(session: CompanySession | null, companyId: string): EmployeeSet {
  return scheduleScope(session, companyId, Permission.BookingsCreate);
}

export function clientAccess(session: CompanySession | null, companyId: string) {
  return {
    search: can(session, companyId, Permission.ClientsSearch),
    create: can(session, companyId, Permission.ClientsCreate),
  };
}

export function canCreateBookings(session: CompanySession | null, companyId: string): boolean {
  const { search, create } = clientAccess(session, companyId);
  return (search || create) && !isNobody(bookableEmployees(session, companyId));
}

/** Who may get an employee's booking. Who reaches only their own may give it another time, but not away. */
export function moveTargets(
  session: CompanySession | null,
  companyId: string,
  employeeId: string,
): EmployeeSet {
  const reached = scheduleScope(session, companyId, Permission.BookingsUpdate);
  return hasEmployee(reached, employeeId) ? reached : new Set();
}

export function canMoveBooking(
  session: CompanySession | null,
  companyId: string,
  { status, employeeId }: Pick<VisitService, 'status' | 'employeeId'>,
): boolean {
  return isPending(status) && !isNobody(moveTargets(session, companyId, employeeId));
}

/** What may be done with an employee's booking. */
export function bookingActions(session: CompanySession | null, companyId: string, employeeId: string) {
  const reaches = (code: Permission) => hasEmployee(scheduleScope(session, companyId, code), employeeId);
  return {
    changeStatus: reaches(Permission.BookingsUpdate),
    delete: reaches(Permission.BookingsDelete),
    history: can(session, companyId, Permission.BookingHistoryRead),
  };
}

import { useActingCompanySession } from '#/modules/accounts';
import { bookableEmployees, type EmployeeSet } from '#/modules/agenda';

/** The artists for whom the acting person may book. */
export function useBookableEmployees(companyId: string): EmployeeSet {
  return bookableEmployees(useActingCompanySession(), companyId);
}

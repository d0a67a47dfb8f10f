import { canOpenCashScreen, cashAccess, useActingCompanySession } from '#/modules/accounts';

/** Whether the person may open a visit's charge. */
export function useCanCharge(companyId: string): boolean {
  return canOpenCashScreen('cobro', cashAccess(useActingCompanySession(), companyId));
}

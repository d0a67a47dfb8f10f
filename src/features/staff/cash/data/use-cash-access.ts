import { cashAccess, type CashAccessFlags, useActingCompanySession } from '#/modules/accounts';

interface ActingCashAccess {
  companyId: string;
  access: CashAccessFlags;
}

/** What of the acting company's money the person may see and do; null in the personal account. */
export function useCashAccess(): ActingCashAccess | null {
  const session = useActingCompanySession();
  if (!session) return null;
  const { companyId } = session;
  return { companyId, access: cashAccess(session, companyId) };
}

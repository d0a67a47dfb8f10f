import { useAccountsStore } from './accounts-store';
import { actingSession } from './permission-model';
import type { CompanySession } from './types';

/** The session of the company that is acted for; null in the personal account. */
export function useActingCompanySession(): CompanySession | null {
  return useAccountsStore((state) => actingSession(state.active, state.companySession));
}

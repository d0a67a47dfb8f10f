import { useActingCompanySession } from '#/modules/accounts';

/** Empty in the personal account. */
export function useActingCompanyId(): string {
  return useActingCompanySession()?.companyId ?? '';
}

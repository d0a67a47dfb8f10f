import { can, cashAccess, Permission, useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import type { CompanyRights } from './company-tabs';

/** What the person may do in the company that is acted for; nothing without one. */
export function useCompanyRights(): CompanyRights {
  const session = useActingCompanySession();
  const companyId = session?.companyId ?? '';
  return {
    modules: useBusinessModules(),
    cash: cashAccess(session, companyId),
    readsClients: can(session, companyId, Permission.ClientsRead),
  };
}

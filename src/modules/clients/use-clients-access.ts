import { useActingCompanySession } from '#/modules/accounts';

import { type ClientsAccess, clientsAccess } from './clients-access';

/** For the company that is acted for; null in the personal account. */
export function useClientsAccess(): { companyId: string; access: ClientsAccess } | null {
  const session = useActingCompanySession();
  if (!session) return null;
  const { companyId } = session;
  return { companyId, access: clientsAccess(session, companyId) };
}

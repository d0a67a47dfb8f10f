import { useActingCompanySession } from '#/modules/accounts';

import { Roles } from './roles';

export function RolesSection() {
  const session = useActingCompanySession();
  return session && <Roles key={session.companyId} session={session} />;
}

import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { Flows } from './flows';

export function FlowsScreen() {
  const session = useActingCompanySession();
  const { flows } = useBusinessModules();
  return session && flows && <Flows companyId={session.companyId} />;
}

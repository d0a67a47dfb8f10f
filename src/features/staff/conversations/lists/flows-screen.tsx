import { useActingCompanySession } from '#/modules/accounts';

import { Flows } from './flows';

export function FlowsScreen() {
  const session = useActingCompanySession();
  return session && <Flows companyId={session.companyId} />;
}

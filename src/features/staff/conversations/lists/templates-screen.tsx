import { useActingCompanySession } from '#/modules/accounts';

import { Templates } from './templates';

export function TemplatesScreen() {
  const session = useActingCompanySession();
  return session && <Templates companyId={session.companyId} />;
}

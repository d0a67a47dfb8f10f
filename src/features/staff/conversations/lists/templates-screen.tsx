import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { Templates } from './templates';

export function TemplatesScreen() {
  const session = useActingCompanySession();
  const { templates } = useBusinessModules();
  return session && templates && <Templates companyId={session.companyId} />;
}

import { useActingCompanySession } from '#/modules/accounts';

import { PackageTemplates } from './package-templates';

export function PackageTemplatesSection() {
  const session = useActingCompanySession();
  return session && <PackageTemplates key={session.companyId} companyId={session.companyId} />;
}

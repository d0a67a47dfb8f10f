import { useActingCompanySession } from '#/modules/accounts';

import { ServiceCategoriesSection } from './service-categories-section';

export function ServiceCategoriesScreen() {
  const session = useActingCompanySession();
  return session && <ServiceCategoriesSection key={session.companyId} companyId={session.companyId} />;
}

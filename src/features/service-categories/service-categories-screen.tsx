import { useActingCompanySession } from '#/modules/accounts';

import { ServiceCategoriesSection } from './service-categories-section';

export function ServiceCategoriesScreen() {
  const session = useActingCompanySession();
  return session && <ServiceCategoriesSection companyId={session.companyId} />;
}

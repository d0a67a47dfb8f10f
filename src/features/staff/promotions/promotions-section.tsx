import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { Promotions } from './promotions';

export function PromotionsSection() {
  const session = useActingCompanySession();
  const modules = useBusinessModules();
  return session && <Promotions key={session.companyId} companyId={session.companyId} modules={modules} />;
}

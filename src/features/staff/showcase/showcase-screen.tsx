import { useActingCompanySession } from '#/modules/accounts';

import { ShowcaseHub } from './showcase-hub';

export function ShowcaseScreen() {
  const session = useActingCompanySession();
  return session && <ShowcaseHub key={session.companyId} companyId={session.companyId} />;
}

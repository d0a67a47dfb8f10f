import { useActingCompanySession } from '#/modules/accounts';

import { Squads } from './squads';

export function SquadsSection() {
  const session = useActingCompanySession();
  return session && <Squads key={session.companyId} companyId={session.companyId} />;
}

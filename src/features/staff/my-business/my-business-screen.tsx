import { useActingCompanySession } from '#/modules/accounts';

import { MyBusinessHub } from './my-business-hub';

export function MyBusinessScreen() {
  const session = useActingCompanySession();
  return session && <MyBusinessHub companyId={session.companyId} />;
}

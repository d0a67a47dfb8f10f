import { useActingCompanySession } from '#/modules/accounts';

import { MyArtistsSection } from './my-artists-section';

export function MyArtistsScreen() {
  const session = useActingCompanySession();
  return session && <MyArtistsSection companyId={session.companyId} />;
}

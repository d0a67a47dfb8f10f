/*
 * Shows the services of the company being acted for, or nothing without a session.
 */
import { useActingCompanySession } from '#/modules/accounts';

import { MyServicesSection } from './my-services-section';

export function MyServicesScreen() {
  const session = useActingCompanySession();
  return session && <MyServicesSection companyId={session.companyId} />;
}

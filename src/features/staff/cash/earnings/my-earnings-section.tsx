import { useActingCompanySession, useCompanyClock } from '#/modules/accounts';

import { MyEarnings } from './my-earnings';

/** The earnings of whoever acts for a company as one of its artists. */
export function MyEarningsSection() {
  const session = useActingCompanySession();
  const { today } = useCompanyClock();
  if (!session?.employeeId) return null;
  return <MyEarnings companyId={session.companyId} employeeId={session.employeeId} today={today} />;
}

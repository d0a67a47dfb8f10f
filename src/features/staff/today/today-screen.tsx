import { useCompanyClock } from '#/modules/accounts';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { TodayDashboard } from './today-dashboard';

export function TodayScreen() {
  const access = useAgendaAccess();
  const { today } = useCompanyClock();
  // What was opened for one day or company means nothing for another.
  return (
    access && <TodayDashboard key={`${access.owner.companyId} ${today}`} access={access} today={today} />
  );
}

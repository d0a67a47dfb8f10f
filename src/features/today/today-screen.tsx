import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useCompanyClock } from '#/modules/accounts';

import { TodayDashboard } from './today-dashboard';

export function TodayScreen() {
  const access = useAgendaAccess();
  const { today } = useCompanyClock();
  // What was opened for one day or company means nothing for another.
  return (
    access && <TodayDashboard key={`${access.owner.companyId} ${today}`} access={access} today={today} />
  );
}

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';

import { Schedules } from './schedules';

export function SchedulesSection() {
  const access = useAgendaAccess();
  return access && <Schedules access={access} />;
}

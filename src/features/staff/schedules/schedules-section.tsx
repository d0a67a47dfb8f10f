/*
 * Shows the schedules once there is an access, and nothing before.
 */
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { Schedules } from './schedules';

export function SchedulesSection() {
  const access = useAgendaAccess();
  return access && <Schedules access={access} />;
}

/*
 * Puts the sections of the schedule on one screen, each behind a flag in the context of the
 * access. All of them get that same access.
 */
import { useT } from '#/core/texts/use-t';
import type { AgendaAccess } from '#/modules/agenda';
import { ClientsScreen } from '#/ui/business/clients-screen';

import { WeeklyClosuresSection } from './closures/weekly-closures-section';
import { DayOffsSection } from './days-off/day-offs-section';
import { BusinessHoursSection } from './hours/business-hours-section';
import { WorkOverridesSection } from './overrides/work-overrides-section';

/** All that says when the company and its artists work. */
export function Schedules({ access }: { access: AgendaAccess }) {
  const t = useT();
  // Weekly closures and overrides hang on the same flag, so they come and go together. A section
  // whose flag is off isn't mounted, so none of its hooks run.
  return (
    <ClientsScreen title={t('quorvane.schedule.title')} testID="schedules" backTestID="schedules-back">
      {access.context.hours && <BusinessHoursSection access={access} />}
      {access.context.weeklyClosures && <WeeklyClosuresSection access={access} />}
      {access.context.weeklyClosures && <WorkOverridesSection access={access} />}
      {access.context.dayOffs && <DayOffsSection access={access} />}
    </ClientsScreen>
  );
}

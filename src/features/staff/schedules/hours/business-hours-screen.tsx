import { useT } from '#/core/texts/use-t';
import { ScheduleFormState } from '#/features/staff/schedules/schedule-form-state';
import { useSaved } from '#/features/staff/schedules/use-saved';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { BackTo } from '#/ui/layout/back-to';

import { BusinessHoursForm } from './business-hours-form';
import { useBusinessHoursView } from './use-business-hours-view';

export function BusinessHoursRoute() {
  const access = useAgendaAccess();
  return access && <BusinessHoursScreen access={access} />;
}

function BusinessHoursScreen({ access }: { access: AgendaAccess }) {
  const t = useT();
  const { found, isWriting, write } = useSaved(useBusinessHoursView(access));
  const { hours, canEdit, isOffline, isComplete, refetch } = found;
  if (hours) {
    return (
      <BusinessHoursForm
        access={access}
        existing={hours}
        canEdit={canEdit}
        isOffline={isOffline}
        isWriting={isWriting}
        write={write}
      />
    );
  }
  if (isComplete) return <BackTo list="/horarios" />;
  return (
    <ScheduleFormState
      title={t('quorvane.schedule.hours.base-title')}
      isError={isOffline}
      onRetry={refetch}
    />
  );
}

/*
 * Opens the form for one range of the business hours, with the range's id taken from the route.
 * Once there is an access, the screen looks the id up among the ranges it has read. It then shows
 * the form, a way back to the list, or a loading or failed state.
 */
import { useLocalSearchParams } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { ScheduleFormState } from '#/features/staff/schedules/schedule-form-state';
import { useSaved } from '#/features/staff/schedules/use-saved';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { BackTo } from '#/ui/layout/back-to';

import { HoursRangeForm } from './hours-range-form';
import { useBusinessHoursView } from './use-business-hours-view';

export function HoursRangeRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const access = useAgendaAccess();
  // An empty id counts as none, so it opens the form for a new range.
  return access && <HoursRangeScreen access={access} id={id || null} />;
}

function HoursRangeScreen({ access, id }: { access: AgendaAccess; id: string | null }) {
  const t = useT();
  const { found, isWriting, write } = useSaved(useBusinessHoursView(access));
  const { ranges, canEdit, isOffline, isComplete, refetch } = found;
  const existing = ranges.find((range) => range.id === id) ?? null;
  if (id === null || existing) {
    return (
      <HoursRangeForm
        access={access}
        existing={existing}
        canEdit={canEdit}
        isOffline={isOffline}
        isWriting={isWriting}
        write={write}
      />
    );
  }
  // Before the sync is complete an unknown id may just not have arrived, so only now does it count
  // as gone.
  if (isComplete) return <BackTo list="/horarios" />;
  return (
    <ScheduleFormState title={t('quorvane.schedule.hours.range')} isError={isOffline} onRetry={refetch} />
  );
}

/*
 * Opens the override form for the id in the route, or for a new override without one. The route
 * waits for an access, and the screen then follows the status of the lookup. Both pass through
 * useSaved, which also supplies the write function and the flag that the form needs.
 */
import { useLocalSearchParams } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { ScheduleFormState } from '#/features/staff/schedules/schedule-form-state';
import { useSaved } from '#/features/staff/schedules/use-saved';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { BackTo } from '#/ui/layout/back-to';

import { useWorkOverrideToEdit } from './use-work-override-to-edit';
import { WorkOverrideForm } from './work-override-form';

export function WorkOverrideRoute() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const access = useAgendaAccess();
  // An empty id becomes null, which the lookup treats as a new override.
  return access && <WorkOverrideScreen access={access} id={id || null} />;
}

function WorkOverrideScreen({ access, id }: { access: AgendaAccess; id: string | null }) {
  const t = useT();
  const { found, isWriting, write } = useSaved(useWorkOverrideToEdit(access, id));
  const { status, existing, isOffline, refetch } = found;
  // Missing is only reported after a sync that settled without failing, so a slow or failed read
  // doesn't send the user back to the list.
  if (status === 'missing') return <BackTo list="/horarios" />;
  if (status !== 'ready') {
    return (
      <ScheduleFormState
        title={t('quorvane.schedule.overrides.edit-title')}
        isError={status === 'failed'}
        onRetry={refetch}
      />
    );
  }
  return (
    <WorkOverrideForm
      access={access}
      existing={existing}
      isOffline={isOffline}
      isWriting={isWriting}
      write={write}
    />
  );
}

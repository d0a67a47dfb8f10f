import { useLocalSearchParams, useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useSaved } from '#/features/staff/schedules/use-saved';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { type ClosureStart, closureStartFrom } from './closure-start';
import { useWeeklyClosureToEdit } from './use-weekly-closure-to-edit';
import { WeeklyClosureForm } from './weekly-closure-form';

export function WeeklyClosureScreen() {
  const parameters = useLocalSearchParams<{ id?: string; day?: string }>();
  const access = useAgendaAccess();
  return access && <ClosureView access={access} start={closureStartFrom(parameters)} />;
}

function ClosureView({ access, start }: { access: AgendaAccess; start: ClosureStart }) {
  const t = useT();
  const router = useRouter();
  const { found, isWriting, write } = useSaved(
    useWeeklyClosureToEdit(access, start.id),
    'quorvane.schedule.weekly.needs-connection',
  );
  const { status, existing, isOffline, refetch } = found;
  if (status === 'ready') {
    return (
      <WeeklyClosureForm
        access={access}
        dayOfWeek={start.dayOfWeek}
        existing={existing}
        isOffline={isOffline}
        isWriting={isWriting}
        write={write}
      />
    );
  }
  return (
    // So that what it says stands in the middle.
    <ClientsScreen title={t('quorvane.schedule.weekly.edit-title')} scroll={false}>
      {status === 'loading' ? (
        <Loading />
      ) : (
        <Notice
          text={t('quorvane.agenda.load-failed')}
          onRetry={isOffline ? refetch : undefined}
          testID="weekly-closure-missing"
        >
          <Button
            variant="secondary"
            title={t('quorvane.common.back')}
            onPress={() => router.back()}
            testID="weekly-closure-missing-back"
          />
        </Notice>
      )}
    </ClientsScreen>
  );
}

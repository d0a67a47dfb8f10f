import { useT } from '#/core/texts/use-t';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

interface ScheduleFormStateProps {
  title: string;
  isError: boolean;
  onRetry: () => unknown;
}

/** In place of a form while its record is read, or when it couldn't be. */
export function ScheduleFormState({ title, isError, onRetry }: ScheduleFormStateProps) {
  const t = useT();
  return (
    // So that what it says stands in the middle.
    <ClientsScreen title={title} scroll={false}>
      {isError ? <Notice text={t('quorvane.agenda.load-failed')} onRetry={onRetry} /> : <Loading />}
    </ClientsScreen>
  );
}

import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import type { AgendaAccess } from '#/modules/agenda';
import { useAgendaCalendarLists } from '#/queries/agenda/use-agenda-calendar-lists';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { AbsenceForm } from './absence-form';
import type { AbsenceStart } from './absence-start';
import { useAbsenceToEdit } from './use-absence-to-edit';

interface AbsenceScreenProps {
  access: AgendaAccess;
  start: AbsenceStart;
}

/** Enters an absence of one artist or of the whole business, or changes one. */
export function AbsenceScreen({ access, start }: AbsenceScreenProps) {
  const t = useT();
  const found = useAbsenceToEdit(access, start);
  // A write may take the absence out of what is found here: the form stays as it is until the screen has closed.
  const [held, setHeld] = useState<typeof found | null>(null);
  const { status, existing, isOffline, refetch } = held ?? found;
  const lists = useAgendaCalendarLists(access);

  if (status === 'ready' && lists.data) {
    return (
      <AbsenceForm
        access={access}
        start={start}
        existing={existing}
        isOffline={isOffline}
        isWriting={held !== null}
        onWriting={(isWriting) => setHeld(isWriting ? found : null)}
      />
    );
  }
  const maySee = access.context.dayOffs;
  return (
    <ClientsScreen
      title={t('quorvane.agenda.absence.title')}
      backTestID="absence-back"
      // So that what it says stands in the middle.
      scroll={false}
    >
      {lists.isError || (status === 'missing' && isOffline) ? (
        <Notice
          text={t('quorvane.agenda.load-failed')}
          onRetry={() => {
            refetch();
            void lists.refetch();
          }}
          testID="absence-missing"
        />
      ) : status === 'missing' ? (
        <Notice
          icon="calendar-outline"
          text={t(maySee ? 'quorvane.agenda.absence.gone' : 'quorvane.agenda.absence.read-only')}
          testID="absence-missing"
        />
      ) : (
        <Loading />
      )}
    </ClientsScreen>
  );
}

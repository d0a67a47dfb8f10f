import type { ReactNode } from 'react';

import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { AppText } from '#/ui/kit/app-text';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';

interface WriteButton {
  onPress: () => void;
  disabled: boolean;
  loading: boolean;
}

interface Deletion extends WriteButton {
  title: string;
  /** Asked first. */
  question: string;
  /** Says what is in the way. */
  obstacle?: ReactNode;
}

interface ScheduleFormProps {
  title: string;
  /** Begins the test ids of the buttons. */
  testID: string;
  isOffline: boolean;
  /** Says that nothing can be changed here. */
  readOnly: string;
  /** Null for those who may not. */
  save: WriteButton | null;
  deletion: Deletion | null;
  children: ReactNode;
}

/** The frame of what changes one row of the schedule. */
export function ScheduleForm(props: ScheduleFormProps) {
  const { title, testID, isOffline, readOnly, save, deletion, children } = props;
  const t = useT();
  return (
    <ClientsScreen
      title={title}
      testID={`${testID}-form`}
      backTestID={`${testID}-back`}
      header={isOffline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="agenda-offline" />}
    >
      {!save && <AppText tone="secondary">{readOnly}</AppText>}
      {children}
      {save && <BusinessButton {...save} title={t('quorvane.common.save')} testID={`${testID}-save`} />}
      {deletion?.obstacle}
      {deletion && (
        <BusinessButton
          variant="dangerOutline"
          title={deletion.title}
          onPress={() => confirmDeletion({ title: deletion.question, onDelete: deletion.onPress })}
          disabled={deletion.disabled}
          loading={deletion.loading}
          testID={`${testID}-delete`}
        />
      )}
    </ClientsScreen>
  );
}

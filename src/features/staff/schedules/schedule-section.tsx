import type { ReactNode } from 'react';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';

interface ScheduleSectionProps {
  title: string;
  hint: string;
  addLabel: string;
  /** Null for those who may add nothing. */
  onAdd: (() => void) | null;
  /** What the entries are read from. */
  read: Pick<LocalFirstResult<unknown>, 'isPending' | 'isError' | 'isSyncFailed' | 'refetch'>;
  /** Chooses which entries are shown. */
  filter?: ReactNode;
  testID: string;
  /** Only shown once it is known. */
  children: ReactNode;
}

/** One kind of the company's times, with the way to add to them. */
export function ScheduleSection(props: ScheduleSectionProps) {
  const { title, hint, addLabel, onAdd, read, filter, testID, children } = props;
  const t = useT();
  return (
    <>
      <SectionTitle
        title={title}
        action={onAdd && <IconButton icon="add" label={addLabel} onPress={onAdd} testID={`${testID}-add`} />}
      />
      <AppText variant="small" tone="secondary">
        {hint}
      </AppText>
      {filter}
      {read.isPending ? (
        <Loading />
      ) : read.isError ? (
        <FailedRead text={t('quorvane.agenda.load-failed')} onRetry={read.refetch} />
      ) : (
        <>
          {read.isSyncFailed && (
            <AppText variant="small" tone="secondary" role="status">
              {t('quorvane.agenda.offline')}
            </AppText>
          )}
          {children}
        </>
      )}
    </>
  );
}

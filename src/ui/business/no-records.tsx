import type { ComponentProps } from 'react';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

interface NoRecordsProps {
  read: Pick<LocalFirstResult<unknown>, 'isPending' | 'isError' | 'refetch'>;
  icon: ComponentProps<typeof Notice>['icon'];
  /** Says that there really are none. */
  text: string;
}

/** In place of the records that a screen is about. `NoEntries` stands in a block of one. */
export function NoRecords({ read, icon, text }: NoRecordsProps) {
  const t = useT();
  if (read.isPending) return <Loading />;
  if (read.isError) return <Notice text={t('quorvane.clients.needs-network')} onRetry={read.refetch} />;
  return <Notice icon={icon} text={text} />;
}

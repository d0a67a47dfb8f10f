import type { LocalFirstResult } from '#/core/query/use-local-first';
import { FailedRead } from '#/ui/business/failed-read';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';

interface NoEntriesProps {
  read: Pick<LocalFirstResult<unknown>, 'isPending' | 'isError' | 'refetch'>;
  /** Says that there really are none. */
  text: string;
}

/** In place of the entries of a block. */
export function NoEntries({ read, text }: NoEntriesProps) {
  if (read.isPending) return <Loading />;
  if (read.isError) return <FailedRead onRetry={read.refetch} />;
  return <AppText tone="secondary">{text}</AppText>;
}

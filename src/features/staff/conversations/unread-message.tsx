import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

interface UnreadMessageProps {
  title: string;
  /** The company's languages are being read, and nothing is looked for yet. */
  isWaiting: boolean;
  /** What it would have been found in. */
  reads: readonly LocalFirstResult<unknown>[];
  /** Says that it is in none of them. */
  notFound: string;
}

/** In place of a form whose message isn't there: it is being read, could not be read, or is gone. */
export function UnreadMessage({ title, isWaiting, reads, notFound }: UnreadMessageProps) {
  const t = useT();
  const isReading = isWaiting || reads.some((read) => read.isPending || !read.isSyncSettled);
  const failed = reads.filter((read) => read.isSyncFailed);
  return (
    <ClientsScreen title={title} scroll={false}>
      {isReading ? (
        <Loading />
      ) : failed.length > 0 ? (
        <Notice
          text={t('quorvane.clients.needs-network')}
          onRetry={() => Promise.all(failed.map(({ refetch }) => refetch()))}
        />
      ) : (
        <Notice icon="chatbubble-outline" text={notFound} />
      )}
    </ClientsScreen>
  );
}

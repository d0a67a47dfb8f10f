import { useT } from '#/core/texts/use-t';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { BackTo } from '#/ui/layout/back-to';

interface UnreadServiceProps {
  title: string;
  read: { isFetching: boolean; isError: boolean; refetch: () => unknown };
}

/** In place of a form whose service isn't there: it is being read, could not be read, or is gone. */
export function UnreadService({ title, read: { isFetching, isError, refetch } }: UnreadServiceProps) {
  const t = useT();
  if (!isFetching && !isError) return <BackTo list="/my-services" />;
  return (
    <ClientsScreen title={title} backTestID="service-form-back" scroll={false}>
      {isFetching ? <Loading /> : <Notice text={t('quorvane.business.load-failed')} onRetry={refetch} />}
    </ClientsScreen>
  );
}

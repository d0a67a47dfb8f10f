import { useT } from '#/core/texts/use-t';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { WhatsAppMessageForm } from './whatsapp-message-form';

/** How clients begin when they write to the business about a service. */
export function WhatsAppMessageSection({ companyId }: { companyId: string }) {
  const t = useT();
  const catalog = useMyBusinessCatalog(companyId);
  return (
    <ClientsScreen
      title={t('quorvane.business.whatsapp.title')}
      backTestID="whatsapp-message-back"
      testID="whatsapp-message"
    >
      <AppText tone="secondary">{t('quorvane.business.whatsapp.hint')}</AppText>
      {catalog.data ? (
        <WhatsAppMessageForm
          key={companyId}
          companyId={companyId}
          stored={catalog.data.whatsAppMessages}
          sampleService={catalog.data.services[0]?.name ?? t('quorvane.business.whatsapp.sample-service')}
        />
      ) : catalog.isFetching ? (
        <Loading />
      ) : (
        <Notice text={t('quorvane.business.load-failed')} onRetry={catalog.refetch} />
      )}
    </ClientsScreen>
  );
}

/*
 * Frames the service list with a title, an add button and the states of loading and failure. The
 * catalog query feeds all of it, and its refetch serves the list's refresh, the retry and the sync
 * target alike.
 */
import { useRouter } from 'expo-router';

import { useSyncTarget } from '#/container/use-sync-target';
import { useT } from '#/core/texts/use-t';
import { useBusinessModules } from '#/modules/accounts';
import { useMyBusinessCatalog } from '#/queries/business-catalog/use-my-business-catalog';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { IconButton } from '#/ui/kit/icon-button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { ServiceList } from './service-list';

/** What the business offers, as a screen or as a pane. */
export function MyServicesSection({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  // The add button needs this right, and stays disabled until the catalog is there with at least
  // one category, because a service is filed under one.
  const { createService } = useBusinessModules();
  const { data: catalog, isError, refetch } = useMyBusinessCatalog(companyId);
  // No notice is about the services alone, but a lost connection has all that is shown read again.
  useSyncTarget('services', null, refetch);
  // Data is checked before the error, so a failed refresh keeps the old list on screen under the
  // offline strip. The full failure notice appears just when there is nothing to show. Scrolling
  // is off here because the list inside scrolls itself.
  return (
    <ClientsScreen
      title={t('quorvane.business.services')}
      backTestID="my-services-back"
      right={
        createService && (
          <IconButton
            icon="add"
            label={t('quorvane.business.service.new')}
            onPress={() => router.push('/service-form')}
            disabled={!catalog?.categories.length}
            testID="my-services-add"
          />
        )
      }
      header={catalog && isError && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      scroll={false}
      testID="my-services"
    >
      {catalog ? (
        <ServiceList companyId={companyId} catalog={catalog} onRefresh={refetch} />
      ) : isError ? (
        <Notice text={t('quorvane.business.load-failed')} onRetry={refetch} />
      ) : (
        <Loading />
      )}
    </ClientsScreen>
  );
}

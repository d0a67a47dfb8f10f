import { useRouter } from 'expo-router';

import { useT } from '#/core/texts/use-t';
import { useClientBookings } from '#/features/clients/data/use-client-bookings';
import { usePendingCharges } from '#/features/clients/data/use-pending-charges';
import { ClientVisitList } from '#/features/clients/visits/client-visit-list';
import { useMoney } from '#/features/company-settings/use-money';
import { useCompanyClock } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import {
  clientDebt,
  type ClientsAccess,
  type ClientVisit,
  clientStats,
  clientVisits,
  type CompanyClient,
  pendingOf,
  splitVisits,
} from '#/modules/clients';
import { BusinessCard } from '#/ui/business/business-card';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { FailedRead } from '#/ui/business/failed-read';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { TextButton } from '#/ui/kit/text-button';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';

import { ClientDebts } from './client-debts';
import { ClientHead } from './client-head';
import { ClientStats } from './client-stats';
import { ContactActions } from './contact-actions';
import { UnblockButton } from './unblock-button';

/** How many past visits the card shows itself. */
const RECENT_VISITS = 5;

export interface ClientFileProps {
  companyId: string;
  access: ClientsAccess;
  /** Null for those who see nobody's bookings. */
  agenda: AgendaAccess | null;
  client: CompanyClient;
  /** Whether the client may have changed meanwhile. */
  isOffline: boolean;
  refreshClient: () => Promise<unknown>;
  /** Writes what a visit was for; null for those who may not read it. */
  detailOf: ((visit: ClientVisit) => string) | null;
  pane?: boolean;
}

/** The card of a client who is known. */
export function ClientFile(props: ClientFileProps) {
  const { companyId, access, agenda, client, detailOf, pane } = props;
  const { clientId, phone, isBlocked, blockReason } = client;
  const t = useT();
  const router = useRouter();
  const { today } = useCompanyClock();
  const { money } = useMoney(companyId);
  const bookings = useClientBookings(agenda?.owner ?? null, clientId);
  const charges = usePendingCharges(companyId, access.debts);

  const visits = clientVisits((agenda && bookings.data) ?? [], today);
  const { upcoming, past } = splitVisits(visits);
  const owed = pendingOf((access.debts && charges.data) || [], clientId);
  const areVisitsKnown = !bookings.isPending && !bookings.isError;
  const isOffline =
    props.isOffline || (agenda && bookings.isSyncFailed) || (access.debts && charges.isSyncFailed);

  const refreshMoney = () => Promise.all([bookings.refetch(), charges.refetch()]);
  // A debt was paid meanwhile, or a visit was booked.
  useReturnToScreen(refreshMoney);

  return (
    <ClientsScreen
      title={t('quorvane.clients.card')}
      pane={pane}
      header={isOffline && <OfflineStrip text={t('quorvane.agenda.offline')} testID="client-offline" />}
      onRefresh={() => Promise.all([props.refreshClient(), refreshMoney()])}
      testID="client-card"
    >
      <ClientHead client={client} />
      {isBlocked && (
        <BusinessCard tone="danger" testID="client-blocked">
          <AppText bold tone="danger">
            {t('quorvane.clients.blocked')}
          </AppText>
          {blockReason ? <AppText>{blockReason}</AppText> : null}
        </BusinessCard>
      )}
      <ContactActions client={client} canBook={access.book} />
      {agenda && <ClientStats stats={areVisitsKnown ? clientStats(visits) : null} />}
      {access.debts && charges.isError && (
        <>
          <SectionTitle title={t('quorvane.clients.debt.title')} />
          <FailedRead onRetry={charges.refetch} />
        </>
      )}
      {owed.length > 0 && (
        <ClientDebts
          owed={owed}
          total={clientDebt(owed, clientId)}
          visits={visits}
          detailOf={detailOf}
          today={today}
          money={money}
        />
      )}
      {detailOf && upcoming.length > 0 && (
        <>
          <SectionTitle title={t('quorvane.clients.upcoming')} />
          <ClientVisitList visits={upcoming} detailOf={detailOf} money={money} />
        </>
      )}
      {detailOf && (
        <>
          <SectionTitle
            title={t('quorvane.clients.history')}
            action={
              past.length > RECENT_VISITS && (
                <TextButton
                  title={t('quorvane.clients.history-all', { n: past.length })}
                  onPress={() => router.push({ pathname: '/cliente-historial', params: { id: clientId } })}
                  testID="client-history-all"
                />
              )
            }
          />
          {bookings.isPending && <Loading />}
          {bookings.isError && <FailedRead onRetry={bookings.refetch} />}
          {areVisitsKnown && past.length === 0 && (
            <AppText tone="secondary">{t('quorvane.clients.history-empty')}</AppText>
          )}
          {past.length > 0 && (
            <ClientVisitList visits={past.slice(0, RECENT_VISITS)} detailOf={detailOf} money={money} />
          )}
        </>
      )}
      {access.edit && phone && isBlocked && <UnblockButton companyId={companyId} client={client} />}
    </ClientsScreen>
  );
}

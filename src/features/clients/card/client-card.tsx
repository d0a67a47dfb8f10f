import { useT } from '#/core/texts/use-t';
import { useCompanyClients } from '#/features/clients/data/use-company-clients';
import { useVisitDetail } from '#/features/clients/visits/use-visit-detail';
import type { AgendaAccess } from '#/modules/agenda';
import type { ClientsAccess } from '#/modules/clients';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { ClientFile, type ClientFileProps } from './client-file';

interface ClientCardProps {
  companyId: string;
  access: ClientsAccess;
  /** Null for those who see nobody's bookings. */
  agenda: AgendaAccess | null;
  /** The same, for the waiting list. */
  waitlistAgenda: AgendaAccess | null;
  clientId: string;
  /** It stands beside the list, and not on a screen of its own. */
  pane?: boolean;
}

/** All that the company knows of a client. */
export function ClientCard(props: ClientCardProps) {
  const { companyId, agenda, clientId, pane } = props;
  const t = useT();
  const { data, isSyncFailed, isSyncSettled, refetch } = useCompanyClients(companyId);
  const client = data?.find((one) => one.clientId === clientId);
  if (client) {
    const file = { ...props, client, isOffline: isSyncFailed, refreshClient: refetch };
    return agenda ? <FileWithVisits {...file} agenda={agenda} /> : <ClientFile {...file} detailOf={null} />;
  }
  return (
    <ClientsScreen title={t('quorvane.clients.card')} pane={pane} scroll={false} testID="client-card">
      {/* Somebody who was just added may not be in the stored list yet. */}
      {!isSyncSettled && <Loading />}
      {isSyncSettled && isSyncFailed && (
        <Notice text={t('quorvane.clients.needs-network')} onRetry={refetch} />
      )}
      {isSyncSettled && !isSyncFailed && (
        <Notice icon="person-outline" text={t('quorvane.clients.not-found')} />
      )}
    </ClientsScreen>
  );
}

/** Only who sees the agenda may read what it calls its services and artists. */
function FileWithVisits(props: Omit<ClientFileProps, 'detailOf'> & { agenda: AgendaAccess }) {
  return <ClientFile {...props} detailOf={useVisitDetail(props.agenda)} />;
}

import { useT } from '#/core/texts/use-t';
import { useVisitDetail } from '#/features/staff/clients/visits/use-visit-detail';
import type { AgendaAccess } from '#/modules/agenda';
import type { ClientVisit } from '#/modules/clients';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { KnownClient } from './known-client';
import { type ClientFileSource, useClientFile } from './use-client-file';

interface ClientCardProps extends ClientFileSource {
  /** It stands beside the list, and not on a screen of its own. */
  pane?: boolean;
}

/** All that the company knows of a client. */
export function ClientCard(props: ClientCardProps) {
  const { agenda } = props;
  return agenda ? <CardWithVisits {...props} agenda={agenda} /> : <Card {...props} detailOf={null} />;
}

/** Only those who see the agenda may read what it calls its services and artists. */
function CardWithVisits(props: ClientCardProps & { agenda: AgendaAccess }) {
  return <Card {...props} detailOf={useVisitDetail(props.agenda)} />;
}

function Card(props: ClientCardProps & { detailOf: ((visit: ClientVisit) => string) | null }) {
  const t = useT();
  const file = useClientFile(props);
  const { isSyncFailed, isSyncSettled, refetch } = file.clients;
  // The visits to come stand among the rest, which isn't to move when the device has read them.
  const areVisitsRead = !file.bookings || file.bookings.isStoredRead;
  if (file.client && areVisitsRead) return <KnownClient {...props} {...file} client={file.client} />;
  const isReading = file.client !== undefined || !isSyncSettled;
  return (
    <ClientsScreen title={t('quorvane.clients.card')} pane={props.pane} scroll={false} testID="client-card">
      {/* Somebody who was just added may not be in the stored list yet. */}
      {isReading && <Loading />}
      {!isReading && isSyncFailed && <Notice text={t('quorvane.clients.needs-network')} onRetry={refetch} />}
      {!isReading && !isSyncFailed && <Notice icon="person-outline" text={t('quorvane.clients.not-found')} />}
    </ClientsScreen>
  );
}

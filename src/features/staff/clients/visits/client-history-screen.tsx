import { useLocalSearchParams } from 'expo-router';

import { useClientsAccess } from '#/modules/clients';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { ClientHistory } from './client-history';

export function ClientHistoryScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const clients = useClientsAccess();
  const agenda = useAgendaAccess();
  if (!clients?.access.history || !agenda || !id) return null;
  return <ClientHistory companyId={clients.companyId} agenda={agenda} clientId={id} />;
}

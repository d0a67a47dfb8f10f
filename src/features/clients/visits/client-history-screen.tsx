import { useLocalSearchParams } from 'expo-router';

import { useAgendaAccess } from '#/features/agenda/data/use-agenda-access';
import { useClientsAccess } from '#/modules/clients';

import { ClientHistory } from './client-history';

export function ClientHistoryScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const clients = useClientsAccess();
  const agenda = useAgendaAccess();
  if (!clients?.access.history || !agenda || !id) return null;
  return <ClientHistory companyId={clients.companyId} agenda={agenda} clientId={id} />;
}

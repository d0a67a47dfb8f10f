import { useLocalSearchParams } from 'expo-router';

import { useClientsAccess } from '#/modules/clients';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { ClientCard } from './client-card';

export function ClientCardScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const clients = useClientsAccess();
  const agenda = useAgendaAccess();
  if (!clients?.access.tab || !id) return null;
  const { companyId, access } = clients;
  return (
    <ClientCard
      // Another client's card begins with nothing open and nothing failed.
      key={id}
      companyId={companyId}
      access={access}
      agenda={access.history ? agenda : null}
      waitlistAgenda={access.waitlist ? agenda : null}
      clientId={id}
    />
  );
}

import { useClientsAccess } from '#/modules/clients';
import { useAgendaAccess } from '#/queries/agenda/use-agenda-access';

import { ClientsList } from './clients-list';

export function ClientsListScreen() {
  const clients = useClientsAccess();
  const agenda = useAgendaAccess();
  if (!clients?.access.tab) return null;
  const { companyId, access } = clients;
  return (
    <ClientsList
      // What was searched, chosen or half typed in one company means nothing in another.
      key={companyId}
      companyId={companyId}
      access={access}
      agenda={access.waitlist ? agenda : null}
      historyAgenda={access.history ? agenda : null}
    />
  );
}

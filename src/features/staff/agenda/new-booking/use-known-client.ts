import { useT } from '#/core/texts/use-t';
import type { BookingStart } from '#/modules/agenda';
import { useClientsAccess } from '#/modules/clients';
import { useCompanyClients } from '#/queries/clients/use-company-clients';

/** A client whom an address names, as the company knows them: a link could put any name over an id. */
export function useKnownClient(named: BookingStart['client']): BookingStart['client'] {
  const t = useT();
  const clients = useClientsAccess();
  const { data } = useCompanyClients(clients?.companyId ?? '', Boolean(named && clients?.access.tab));
  const known = data?.find(({ clientId }) => clientId === named?.id);
  if (!known) return named;
  return { id: known.clientId, name: known.name ?? t('quorvane.clients.nameless'), phone: known.phone };
}

import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { useClientsAccess } from '#/modules/clients';

/** By then the first screen has what it needs of the device. */
const DELAY_MS = 1000;

/** Has the device read the clients while nobody waits for them: thousands take longer than a tap should. */
export function useClientsAhead(): void {
  const { getLocalClientsUseCase } = useContainer();
  const clients = useClientsAccess();
  const companyId = clients?.access.tab ? clients.companyId : null;
  useEffect(() => {
    if (companyId === null) return;
    const timer = setTimeout(() => getLocalClientsUseCase.execute(companyId).catch(() => {}), DELAY_MS);
    return () => clearTimeout(timer);
  }, [getLocalClientsUseCase, companyId]);
}

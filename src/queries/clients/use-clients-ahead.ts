import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { readAhead } from '#/core/query/read-ahead';
import { prepareSections, useClientsAccess } from '#/modules/clients';

import { companyClientsKey } from './use-company-clients';

/** By then the first screen has what it needs of the device. */
const DELAY_MS = 1000;

/** Has the clients read and sorted while nobody waits for them: thousands take longer than a tap should. */
export function useClientsAhead(): void {
  const { getLocalClientsUseCase } = useContainer();
  const queryClient = useQueryClient();
  const clients = useClientsAccess();
  const companyId = clients?.access.tab ? clients.companyId : null;
  useEffect(() => {
    if (companyId === null) return;
    const read = async () => {
      const stored = await getLocalClientsUseCase.execute(companyId);
      return stored.length > 0 ? stored : null;
    };
    const prepare = async () => {
      const known = await readAhead(queryClient, companyClientsKey(companyId), read);
      if (known) await prepareSections(known);
    };
    const timer = setTimeout(() => prepare().catch(() => {}), DELAY_MS);
    return () => clearTimeout(timer);
  }, [getLocalClientsUseCase, queryClient, companyId]);
}

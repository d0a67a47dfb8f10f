import type { QueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useRefreshedWrite } from '#/core/query/use-refreshed-write';
import type { MyBusinessCatalog } from '#/modules/business-catalog';

import { businessKey } from './business-key';
import { refreshCatalog } from './refresh-catalog';

/** Whether consumers see the prices. */
export function useSetShowPrices(companyId: string) {
  const { setShowPricesUseCase } = useContainer();
  return useRefreshedWrite({
    send: (showPrices: boolean) => setShowPricesUseCase.execute(companyId, showPrices),
    show: async (client, showPrices) => showInCatalog(client, companyId, { showPrices }),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

/** Takes only the texts that were typed, by language. */
export function useSetWhatsAppMessages(companyId: string) {
  const { setWhatsAppMessagesUseCase } = useContainer();
  return useRefreshedWrite({
    send: (typed: Record<string, string>) => setWhatsAppMessagesUseCase.execute(companyId, typed),
    show: async (client, _typed, whatsAppMessages) => showInCatalog(client, companyId, { whatsAppMessages }),
    refresh: (client) => refreshCatalog(client, companyId),
  });
}

/** What was saved shows also when the catalog can't be read again. */
function showInCatalog(client: QueryClient, companyId: string, saved: Partial<MyBusinessCatalog>): void {
  const queryKey = [...businessKey(companyId), 'catalog'];
  client.setQueryData<MyBusinessCatalog>(queryKey, (catalog) => catalog && { ...catalog, ...saved });
}

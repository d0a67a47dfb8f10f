import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { cashKey } from '#/queries/charge-statuses/cash-key';

import { conversationsKey } from './conversations-key';

/** Reads again what a company writes to its clients, and which messages a charge offers. */
export function refreshConversations(client: QueryClient, companyId: string): Promise<void> {
  return refreshAfterWrite(client, [conversationsKey(companyId), [...cashKey(companyId), 'charge-messages']]);
}

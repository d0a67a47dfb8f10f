import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';

import { businessKey } from './business-key';

/** Reads a business's catalog again, and what consumers see of it on this device. */
export function refreshCatalog(client: QueryClient, companyId: string): Promise<void> {
  return refreshAfterWrite(client, [
    businessKey(companyId),
    ['booking', 'catalog', companyId],
    ['booking', 'company'],
    ['company', 'profile'],
    ['company', 'post-categories', companyId],
  ]);
}

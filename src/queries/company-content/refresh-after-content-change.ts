import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';

/** Reads again what people see of a company: what it posts, and its profile. */
export function refreshAfterContentChange(client: QueryClient): Promise<void> {
  return refreshAfterWrite(client, [['feed'], ['company']]);
}

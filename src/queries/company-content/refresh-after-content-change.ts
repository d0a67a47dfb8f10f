import type { QueryClient } from '@tanstack/react-query';

import { refreshAfterWrite } from '#/core/query/refresh-after-write';
import { COMPANY_KEY } from '#/queries/company-profile/company-key';
import { FEED_KEY } from '#/queries/feed/feed-key';

/** Reads again what people see of a company: what it posts, and its profile. */
export function refreshAfterContentChange(client: QueryClient): Promise<void> {
  return refreshAfterWrite(client, [FEED_KEY, COMPANY_KEY]);
}

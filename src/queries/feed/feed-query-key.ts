import type { QueryKey } from '@tanstack/react-query';

import { type FeedScope, feedScopeKey } from '#/modules/posts';

export function feedQueryKey(scope: FeedScope | null, categoryId: string | null): QueryKey {
  return scope
    ? ['feed', 'scoped', feedScopeKey(scope), categoryId ?? 'all']
    : ['feed', 'scoped', 'disabled'];
}

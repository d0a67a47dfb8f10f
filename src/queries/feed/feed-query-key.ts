import type { QueryKey } from '@tanstack/react-query';

import { type FeedScope, feedScopeKey } from '#/modules/feed';

import { FEED_KEY } from './feed-key';

const SCOPED = [...FEED_KEY, 'scoped'];

/** Begins the key of the posts of the companies that the consumer follows, in each category. */
export const FOLLOWING_FEED_KEY = [...SCOPED, feedScopeKey({ kind: 'following' })];

export function feedQueryKey(scope: FeedScope | null, categoryId: string | null): QueryKey {
  return scope ? [...SCOPED, feedScopeKey(scope), categoryId ?? 'all'] : [...SCOPED, 'disabled'];
}

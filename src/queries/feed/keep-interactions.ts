import type { InfiniteData } from '@tanstack/react-query';

import { changeFeedFirstPages } from '#/core/query/feed-first-pages';
import { changeStored } from '#/core/query/query-persister';
import { type FeedPage, selectPagesWithOverrides, usePostInteractionsStore } from '#/modules/feed';
import { NOTHING_HIDDEN } from '#/modules/moderation';

import { COMPANY_POSTS_KEY } from './use-company-posts';

/** The pages with what the consumer likes and saves by now, of which the server may not have heard. */
export function withInteractions<Param>(feed: InfiniteData<FeedPage, Param>): InfiniteData<FeedPage, Param> {
  return selectPagesWithOverrides(feed, usePostInteractionsStore.getState().byPostId, NOTHING_HIDDEN);
}

/** After a like or a save: a start of the app shows what is stored of the feeds and companies before anything newer. */
export async function keepInteractions(postId: string): Promise<void> {
  await changeFeedFirstPages(postId, withInteractions);
  await changeStored(COMPANY_POSTS_KEY, postId, withInteractions);
}

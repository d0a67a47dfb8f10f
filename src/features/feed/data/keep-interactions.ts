import type { InfiniteData } from '@tanstack/react-query';

import { changeFeedFirstPages } from '#/core/query/feed-first-pages';
import { NOTHING_HIDDEN } from '#/modules/moderation';
import { type FeedPage, selectPagesWithOverrides, usePostInteractionsStore } from '#/modules/posts';

/** The pages with what the consumer likes and saves by now, of which the server may not have heard. */
export function withInteractions<Param>(feed: InfiniteData<FeedPage, Param>): InfiniteData<FeedPage, Param> {
  return selectPagesWithOverrides(feed, usePostInteractionsStore.getState().byPostId, NOTHING_HIDDEN);
}

/** After a like or a save: a start of the app shows the stored first pages before anything newer. */
export function keepInteractions(): Promise<void> {
  return changeFeedFirstPages(withInteractions);
}

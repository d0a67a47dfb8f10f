import type { InfiniteData } from '@tanstack/react-query';

import { feedFirstPagePersister } from '#/core/query/feed-first-pages';
import type { FeedCursor, FeedPage } from '#/modules/posts';

import { withInteractions } from './keep-interactions';

export const MAX_PAGES = 8;

/** Only the first page names the categories and the matches of a search, and it is the first to go: the others keep them. */
export type Following = FeedCursor & Pick<FeedPage, 'categories' | 'companies'>;

type Feed = InfiniteData<FeedPage, Following | null>;

export function following({ nextCursor, categories, companies }: FeedPage): Following | null {
  return nextCursor && { ...nextCursor, categories, companies };
}

/** Reads and stores a feed with what people like and save in it. */
export const feedPersister: typeof feedFirstPagePersister = (fetchPages, context, query) => {
  const read = async () => withInteractions((await fetchPages(context as never)) as Feed);
  return feedFirstPagePersister(read, context, query);
};

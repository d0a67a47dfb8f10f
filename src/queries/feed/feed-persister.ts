import type { InfiniteData } from '@tanstack/react-query';

import { feedFirstPagePersister } from '#/core/query/feed-first-pages';
import type { FeedCursor, FeedPage } from '#/modules/feed';

import { withInteractions } from './keep-interactions';
import { postsBeingRead } from './posts-being-read';

export const MAX_PAGES = 8;

/** Only the first page names the categories and the matches of a search, and it is the first to go: the others keep them. */
export type Following = FeedCursor & Pick<FeedPage, 'categories' | 'companies'>;

type Feed = InfiniteData<FeedPage, Following | null>;

export function following({ nextCursor, categories, companies }: FeedPage): Following | null {
  return nextCursor && { ...nextCursor, categories, companies };
}

/** What stays of a long feed. */
export function latestPages(feed: Feed | undefined): Feed | undefined {
  return feed && { pages: feed.pages.slice(-MAX_PAGES), pageParams: feed.pageParams.slice(-MAX_PAGES) };
}

/** Reads and stores a feed so that people find in it again what they read, like and save. */
export function feedPersister(
  readPage: (after: Following) => Promise<FeedPage>,
): typeof feedFirstPagePersister {
  return (fetchPages, context, query) => {
    const before = query.state.data as Feed | undefined;
    const read = async () => {
      const feed = (await fetchPages(context as never)) as Feed;
      return withInteractions(before ? await readOn(feed, before, readPage) : feed);
    };
    return feedFirstPagePersister(read, context, query);
  };
}

/** A refresh brings as many pages as before: new posts may have pushed out of them the one that is being read. */
async function readOn(
  feed: Feed,
  before: Feed,
  readPage: (after: Following) => Promise<FeedPage>,
): Promise<Feed> {
  const read = postsBeingRead().filter(({ id }) => holds(before.pages, id));
  const pages = [...feed.pages];
  const pageParams = [...feed.pageParams];
  // Read to its end, a feed has a page more. Once others follow that one, it goes unless it is being read.
  const isRefresh = pages.length === before.pages.length;
  const last = pages.slice(MAX_PAGES);
  if (isRefresh && last.some(following) && !read.some(({ id }) => holds(last, id))) {
    pages.length = pageParams.length = MAX_PAGES;
  }
  while (pages.length < MAX_PAGES) {
    const next = following(pages.at(-1)!);
    // Past its time it isn't there any more.
    const isAhead = read.some(
      ({ id, createdAt }) => next && next.createdAt >= createdAt && !holds(pages, id),
    );
    if (!next || !isAhead) break;
    pages.push(await readPage(next));
    pageParams.push(next);
  }
  return { pages, pageParams };
}

function holds(pages: readonly FeedPage[], postId: string): boolean {
  return pages.some(({ posts }) => posts.some(({ id }) => id === postId));
}

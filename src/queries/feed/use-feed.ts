import { skipToken, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

import { useContainer } from '#/container/use-container';
import {
  type FeedPage,
  type FeedScope,
  selectPagesWithOverrides,
  sharePages,
  usePostInteractionsStore,
} from '#/modules/feed';
import { useHiddenContent } from '#/modules/moderation';

import { feedPersister, type Following, following, latestPages, MAX_PAGES } from './feed-persister';
import { feedQueryKey } from './feed-query-key';

/** The pages of a feed, as the consumer is to see them. Without a scope there are none yet. */
export function useFeed(scope: FeedScope | null, categoryId: string | null) {
  const { getFeedPageUseCase } = useContainer();
  const overrides = usePostInteractionsStore(({ byPostId }) => byPostId);
  const hidden = useHiddenContent();
  const readPage = async (of: FeedScope, after: Following | null): Promise<FeedPage> => {
    const page = await getFeedPageUseCase.execute({ scope: of, categoryId, cursor: after });
    return after ? { ...page, categories: after.categories, companies: after.companies } : page;
  };
  const feed = useInfiniteQuery({
    queryKey: feedQueryKey(scope, categoryId),
    queryFn: scope ? ({ pageParam }) => readPage(scope, pageParam) : skipToken,
    initialPageParam: null as Following | null,
    getNextPageParam: following,
    staleTime: 60_000,
    gcTime: 30 * 60_000,
    persister: feedPersister((after) => readPage(scope!, after)),
    select: (data) => selectPagesWithOverrides(data, overrides, hidden),
    structuralSharing: sharePages,
  });
  const { data, isPending, isError, isFetching, hasNextPage, fetchNextPage: fetchNext } = feed;

  // The oldest page goes once the newest is there, and none for the last one, which may be short: phones keep the
  // reader's place when posts go from above, but only while as many are left below.
  const isTooLong = hasNextPage && data !== undefined && data.pages.length > MAX_PAGES;
  const client = useQueryClient();
  const dropOldest = useEffectEvent(() => client.setQueryData(feedQueryKey(scope, categoryId), latestPages));
  useEffect(() => {
    if (isTooLong) dropOldest();
  }, [isTooLong]);

  // All of the newest page may be hidden: nobody can scroll on from there.
  const newest = data?.pages.at(-1);
  const goesOn = hasNextPage && !isError;
  useEffect(() => {
    // The same feed may be shown twice, and each asks for the page.
    if (newest?.posts.length === 0 && goesOn && !isFetching) void fetchNext({ cancelRefetch: false });
  }, [newest, goesOn, isFetching, fetchNext]);

  const isEmpty = data !== undefined && data.pages.every(({ posts }) => posts.length === 0);
  return {
    pages: data?.pages,
    /** There is nothing to show yet, but there may be. */
    isPending: isPending || (isEmpty && goesOn),
    /** The first posts could not be read, or the next ones: where none are shown, there may be some all the same. */
    isError: isError && (!data || hasNextPage),
    /** Of a long feed, only the latest pages stay, until the first one could be read again. */
    isFirstPageGone: Boolean(data?.pageParams[0]) || feed.isRefetchError,
    hasNextPage,
    isFetching,
    isFetchingNextPage: feed.isFetchingNextPage,
    isFetchNextPageError: feed.isFetchNextPageError,
    // A refresh under way brings the place to go on from.
    fetchNextPage: () => fetchNext({ cancelRefetch: false }),
  };
}

import { type InfiniteData, type QueryClient, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { useActingCompanySession } from '#/modules/accounts';
import type { CompanyPostsTab, CompanyProfile } from '#/modules/company-profile';
import {
  type FeedCursor,
  type FeedPage,
  type FeedPost,
  selectPagesWithOverrides,
  sharePages,
  usePostInteractionsStore,
} from '#/modules/feed';
import { NOTHING_HIDDEN, useHiddenContent } from '#/modules/moderation';

import { FEED_KEY } from './feed-key';

/** Begins the key of each company's posts. */
export const COMPANY_POSTS_KEY = [...FEED_KEY, 'company'];

export function companyPostsKey(companyId: string, tab: CompanyPostsTab, asStaff: boolean) {
  return [...COMPANY_POSTS_KEY, companyId, tab, asStaff ? 'staff' : 'public'];
}

/** A post as the list has it that the device read last. */
export function findCompanyPost(
  client: QueryClient,
  companyId: string,
  postId: string,
): FeedPost | undefined {
  return client
    .getQueryCache()
    .findAll({ queryKey: [...COMPANY_POSTS_KEY, companyId] })
    .sort((a, b) => b.state.dataUpdatedAt - a.state.dataUpdatedAt)
    .flatMap(({ state }) => (state.data as InfiniteData<FeedPage> | undefined)?.pages ?? [])
    .flatMap(({ posts }) => posts)
    .find(({ id }) => id === postId);
}

/**
 * The company's posts, page by page, as far as the consumer may see them. Whoever acts for the company gets all of them,
 * in a list of their own.
 */
export function useCompanyPosts(company: CompanyProfile | undefined, tab: CompanyPostsTab = 'posts') {
  const { getCompanyPostsUseCase } = useContainer();
  const client = useQueryClient();
  const overrides = usePostInteractionsStore((state) => state.byPostId);
  const hiddenByPerson = useHiddenContent();
  const actingSession = useActingCompanySession();
  const asStaff = company !== undefined && actingSession?.companyId === company.id;
  const hidden = asStaff ? NOTHING_HIDDEN : hiddenByPerson;
  const queryKey = companyPostsKey(company?.id ?? '', tab, asStaff);
  const posts = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => getCompanyPostsUseCase.execute(company!, pageParam, tab, asStaff),
    initialPageParam: null as FeedCursor | null,
    getNextPageParam: ({ nextCursor }) => nextCursor,
    select: (pages) => selectPagesWithOverrides(pages, overrides, hidden),
    structuralSharing: sharePages,
    enabled: asStaff || company?.canViewPosts === true,
    // Right after a start, what the device has may be from before the last post was published.
    ...(asStaff && { staleTime: 0 }),
  });
  return {
    pages: posts.data?.pages ?? [],
    isPending: posts.isPending,
    isError: posts.isError,
    hasNextPage: posts.hasNextPage,
    isFetching: posts.isFetching,
    isFetchingNextPage: posts.isFetchingNextPage,
    isFetchNextPageError: posts.isFetchNextPageError,
    // A refresh under way goes on, and the same list may be shown twice.
    fetchNextPage: () => posts.fetchNextPage({ cancelRefetch: false }),
    /** Asks for nothing that the consumer may not see. */
    refetch: () => client.refetchQueries({ queryKey, exact: true }),
  };
}

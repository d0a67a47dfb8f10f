import type { LegendListRef } from '@legendapp/list/react-native';
import { router, useScrollToTop } from 'expo-router';
import { type ReactElement, type RefObject, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { PostCard } from '#/features/shared/feed/post-card/post-card';
import { sharePost } from '#/features/shared/feed/post-card/share-post';
import type { FeedPost, PostMetrics } from '#/modules/feed';
import { keyboardScrollProps } from '#/platform/keyboard';
import { useReadPosts } from '#/queries/feed/posts-being-read';
import { useToggleLikePost } from '#/queries/feed/use-toggle-like-post';
import { useToggleSavePost } from '#/queries/feed/use-toggle-save-post';
import { useFollowedCompanyIds, useToggleFollowCompany } from '#/queries/follows/followed-company-ids';
import { Loading } from '#/ui/kit/loading';
import { NextPagesFooter } from '#/ui/layout/next-pages-footer';
import { type NextPages, useNextPages } from '#/ui/layout/use-next-pages';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';

import { RefreshableList } from './refreshable-list';
import { usePostViews } from './use-post-views';

interface PostFeedListProps {
  posts: FeedPost[];
  /** There is nothing to show yet. */
  loading: boolean;
  /** Where there are more posts than these. */
  pages?: NextPages & { isFirstPageGone?: boolean };
  onRefresh: () => unknown;
  /** Stands in place of the posts when there are none. */
  empty: ReactElement;
  /** Scrolls above the posts. */
  header?: ReactElement;
  /** Where the list opens. */
  initialPostId?: string;
  /** Opens what can be done with one of the company's own posts. */
  onMore?: (post: FeedPost) => void;
  hideFollow?: boolean;
  metricsById?: ReadonlyMap<string, PostMetrics>;
  /** The company looks at its own posts. */
  management?: boolean;
  /** For scrolling to the top. */
  listRef?: RefObject<LegendListRef | null>;
  testID?: string;
}

/** Every list of whole posts. */
export function PostFeedList(props: PostFeedListProps) {
  const { posts, loading, pages, onRefresh, empty, header, initialPostId } = props;
  const { onMore, hideFollow, metricsById, management, testID } = props;
  const column = useScrollColumn();
  const viewability = usePostViews();
  const { data: followedIds } = useFollowedCompanyIds();
  const { mutate: toggleFollow } = useToggleFollowCompany();
  const { mutate: toggleLike } = useToggleLikePost();
  const { mutate: toggleSave } = useToggleSavePost();
  const ownRef = useRef<LegendListRef>(null);
  const list = props.listRef ?? ownRef;
  useReadPosts(list);
  const placeOf = () => list.current?.getState();
  const nextPages = useNextPages(pages, column.onScroll, placeOf, HEIGHTS_LEFT);
  // When the tab that is open is pressed again.
  const top = useRef<{ scrollToTop: () => void }>(null);
  useImperativeHandle(top, () => ({
    scrollToTop() {
      // At once: on a long way, cards that turn out smaller shift the end.
      void list.current?.scrollToOffset({ offset: 0, animated: false });
      if (pages?.isFirstPageGone) void onRefresh();
    },
  }));
  useScrollToTop(top);
  const [keepPlace] = useState(() => ({
    // Also when the oldest pages go from above.
    data: true,
    // Whoever is at the top sees what is new there, unless they came for a certain post.
    shouldRestorePosition: () => initialPostId !== undefined || (list.current?.getState().scroll ?? 0) > 0,
  }));
  const initialScrollIndex = useOpenAt(initialPostId, posts, list);

  const followed = new Set(followedIds);
  const follow = (companyId: string, on: boolean) => toggleFollow({ companyId, follow: on });
  const like = (postId: string, on: boolean) => toggleLike({ postId, like: on });
  const save = (postId: string, on: boolean) => toggleSave({ postId, save: on });
  const renderPost = ({ item }: { item: FeedPost }) => (
    <PostCard
      post={item}
      isFollowing={followed.has(item.companyId)}
      onToggleFollow={follow}
      onToggleLike={like}
      onToggleSave={save}
      onOpenCompany={management ? undefined : openCompany}
      onShare={sharePost}
      onMore={onMore}
      hideFollow={hideFollow}
      metrics={metricsById?.get(item.id)}
      management={management}
    />
  );
  return (
    <View style={styles.list} testID={testID}>
      <RefreshableList
        ref={list}
        data={posts}
        keyExtractor={idOf}
        renderItem={renderPost}
        // Draws the cards again when anything but their post has changed.
        extraData={renderPost}
        initialScrollIndex={initialScrollIndex}
        recycleItems
        maintainVisibleContentPosition={keepPlace}
        estimatedItemSize={ESTIMATED_CARD_HEIGHT}
        onRefresh={onRefresh}
        viewabilityConfigCallbackPairs={viewability}
        ListHeaderComponent={<View style={styles.header}>{header}</View>}
        ListEmptyComponent={loading ? <Loading style={styles.loading} /> : empty}
        // Without posts, what stands in their place tells as much.
        ListFooterComponent={<NextPagesFooter pages={posts.length > 0 ? pages : undefined} />}
        {...column}
        {...nextPages}
        contentContainerStyle={[
          column.contentContainerStyle,
          styles.content,
          posts.length === 0 && styles.withoutPosts,
        ]}
        style={styles.list}
        {...keyboardScrollProps}
      />
    </View>
  );
}

/**
 * With a new page, the oldest one goes from above. While people scroll, an iPhone passes over posts when less is left
 * below than goes, and the new page may be the shorter one.
 */
const HEIGHTS_LEFT = Platform.OS === 'ios' ? 5 : 0.5;

/** A photo on a phone, with what stands around it. */
const ESTIMATED_CARD_HEIGHT = 560;

const idOf = ({ id }: FeedPost) => id;

function openCompany({ companySlug }: FeedPost): void {
  router.push({ pathname: '/company/[slug]', params: { slug: companySlug } });
}

/** Scrolls to the post once, when it comes. Gives where the list begins if the post is there from the start. */
function useOpenAt(postId: string | undefined, posts: FeedPost[], list: RefObject<LegendListRef | null>) {
  const position = postId === undefined ? -1 : posts.findIndex(({ id }) => id === postId);
  const [start] = useState(position);
  const isDone = useRef(start >= 0);
  useEffect(() => {
    if (isDone.current || position < 0) return;
    isDone.current = true;
    if (position > 0) void list.current?.scrollToIndex({ index: position, animated: false });
  }, [position, list]);
  return start > 0 ? start : undefined;
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  // In the middle, also where a browser's list is no flex box.
  content: { paddingHorizontal: 0, marginLeft: 'auto', marginRight: 'auto' },
  // In the middle of the list, there too.
  withoutPosts: { display: 'flex', flexDirection: 'column', minHeight: '100%' },
  // Else the list takes its top for that of the posts, and stays there when something comes above them.
  header: { minHeight: 1 },
  loading: { paddingVertical: spacing.xl },
});

import type { LegendListRef } from '@legendapp/list/react-native';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { CategoryChips } from '#/features/shared/feed/category-chips';
import { PostFeedList } from '#/features/shared/feed/post-list/post-feed-list';
import { StoriesBar } from '#/features/shared/stories/stories-bar';
import { StoriesToCome } from '#/features/shared/stories/stories-to-come';
import type { FeedScope, StoryGroup } from '#/modules/feed';
import { feedQueryKey } from '#/queries/feed/feed-query-key';
import { useFeed } from '#/queries/feed/use-feed';
import { useFeedRefresh } from '#/queries/feed/use-feed-refresh';
import { usePrefetchFeedImages } from '#/queries/feed/use-prefetch-feed-images';
import { useFollowedCompanyIds } from '#/queries/follows/followed-company-ids';
import { useFollowingStories } from '#/queries/stories/use-following-stories';
import { useVisitsAhead } from '#/queries/visits/use-visits-ahead';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { makeStyles } from '#/ui/theme/make-styles';

import { HomeBar } from './home-bar';
import { NoPosts } from './no-posts';

export const FOLLOWING: FeedScope = { kind: 'following' };

/** What the companies that the consumer follows have posted. */
export function Home() {
  const t = useT();
  const styles = useStyles();
  const router = useRouter();
  usePageTitle(t('quorvane.tabs.home'));
  useVisitsAhead();
  const list = useRef<LegendListRef>(null);
  const [chosenId, setChosenId] = useState<string | null>(null);

  const followed = useFollowedCompanyIds();
  const stories = useFollowingStories();
  const everything = useFeed(FOLLOWING, null);
  const categories = everything.pages?.[0]?.categories ?? [];
  const category = categories.find(({ id }) => id === chosenId);
  const categoryId = category?.id ?? null;
  const feed = useFeed(FOLLOWING, categoryId);
  usePrefetchFeedImages(feed.pages);
  const refreshFeed = useFeedRefresh(feedQueryKey(FOLLOWING, categoryId), list);

  const refresh = () => Promise.all([refreshFeed(), stories.refetch(), followed.refetch()]);
  const choose = (id: string | null) => {
    setChosenId(id);
    void list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  const openCompany = ({ companySlug }: StoryGroup) =>
    router.push({ pathname: '/company/[slug]', params: { slug: companySlug } });

  const followsNobody = followed.data?.length === 0;
  // Once the list is there it stays, since a story may be playing above it.
  const isStarting = everything.isPending && !everything.pages && !followsNobody;
  const posts = feed.pages?.flatMap((page) => page.posts) ?? [];
  // Without a network too, or the posts would jump up under the finger when the read has failed.
  const areStoriesToCome = !followsNobody && !stories.data && (stories.isPending || posts.length > 0);
  return (
    <View style={styles.screen}>
      <HomeBar />
      <View style={styles.column}>
        <CategoryChips
          categories={isStarting ? undefined : categories}
          selectedId={categoryId}
          onSelect={choose}
        />
      </View>
      {isStarting ? (
        // The list's own code runs once there is something for it, so that the app starts without it.
        <View style={styles.column}>
          <StoriesToCome />
          <Loading />
        </View>
      ) : (
        <PostFeedList
          listRef={list}
          posts={posts}
          loading={!followsNobody && (feed.isPending || followed.isPending)}
          pages={feed}
          onRefresh={refresh}
          header={
            areStoriesToCome ? (
              <StoriesToCome isFailed={stories.isError} />
            ) : (
              <StoriesBar groups={stories.data ?? []} onOpenCompany={openCompany} />
            )
          }
          empty={
            !followsNobody && (feed.isError || !followed.data) ? (
              <Notice onRetry={refresh} />
            ) : (
              <NoPosts category={category} followsNobody={followsNobody} onSeeAll={() => choose(null)} />
            )
          }
          testID="feed-list"
        />
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
  column: { width: '100%', maxWidth: FORM_MAX_WIDTH, alignSelf: 'center' },
}));

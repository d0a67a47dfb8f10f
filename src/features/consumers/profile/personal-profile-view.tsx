import { useRouter } from 'expo-router';
import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import type { LocalFirstResult } from '#/core/query/use-local-first';
import { useT } from '#/core/texts/use-t';
import { CompanyApplicationCard } from '#/features/consumers/company-application/company-application-card';
import { POST_GRID_COLUMNS, PostGridTile } from '#/features/shared/feed/post-grid-tile';
import { useAccountsStore } from '#/modules/accounts';
import type { FeedPost } from '#/modules/feed';
import { useLikedPosts } from '#/queries/feed/use-liked-posts';
import { useSavedPosts } from '#/queries/feed/use-saved-posts';
import { useFollowedCompanies } from '#/queries/follows/use-followed-companies';
import { useVisits } from '#/queries/visits/use-visits';
import { IconTabs } from '#/ui/kit/icon-tabs';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';

import { FollowedCompanyRow } from './followed-company-row';
import { ProfileHeader } from './profile-header';
import { useFreshLists } from './use-fresh-lists';

const TABS = {
  saved: { icon: 'bookmark', label: 'quorvane.saved.title', ifEmpty: 'quorvane.profile.saved-empty' },
  liked: { icon: 'heart', label: 'quorvane.profile.liked', ifEmpty: 'quorvane.profile.liked-empty' },
  following: {
    icon: 'storefront',
    label: 'quorvane.company.following',
    ifEmpty: 'quorvane.profile.following-empty',
  },
} as const;

/** What the consumer saved, likes and follows, below who they are. */
export function PersonalProfileView({ topBar }: { topBar: ReactElement }) {
  const t = useT();
  const router = useRouter();
  const column = useScrollColumn();
  const [tab, setTab] = useState<keyof typeof TABS>('saved');
  const saved = useSavedPosts();
  const liked = useLikedPosts();
  const following = useFollowedCompanies();
  const visits = useVisits();
  const hasCompany = useAccountsStore(({ companies }) => companies.length > 0);
  useFreshLists(() => {
    for (const { refetch } of [saved, liked, following]) void refetch();
  });

  const { isPending, isError, refetch } = { saved, liked, following }[tab];
  const { icon, ifEmpty } = TABS[tab];
  const counts = {
    saved: countOf(saved, saved.posts),
    following: countOf(following, following.companies),
    visits: countOf(visits, visits.upcoming),
  };
  const list = {
    ...column,
    contentContainerStyle: [column.contentContainerStyle, styles.content],
    windowSize: LIST_WINDOW,
    refreshControl: <PullToRefresh onRefresh={refetch} />,
    ListHeaderComponent: (
      <>
        <ProfileHeader counts={counts} />
        {!hasCompany && <CompanyApplicationCard />}
        <IconTabs tabs={TABS} selected={tab} onSelect={setTab} testID="personal-profile-tab" />
      </>
    ),
    ListEmptyComponent: isPending ? (
      <Loading style={styles.loading} />
    ) : isError ? (
      <Notice onRetry={refetch} />
    ) : (
      <Notice icon={`${icon}-outline`} text={t(ifEmpty)} />
    ),
  };
  return (
    <>
      {topBar}
      {tab === 'following' ? (
        <FlatList
          key="list"
          {...list}
          data={following.companies}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <FollowedCompanyRow
              company={item}
              onPress={() => router.push({ pathname: '/company/[slug]', params: { slug: item.slug } })}
            />
          )}
        />
      ) : (
        <FlatList<FeedPost>
          key="grid"
          {...list}
          numColumns={POST_GRID_COLUMNS}
          data={tab === 'saved' ? saved.posts : liked.posts}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <PostGridTile
              post={item}
              onPress={() => router.push({ pathname: `/${tab}`, params: { postId: item.id } })}
              testID={`personal-${tab}-post-${item.id}`}
            />
          )}
        />
      )}
    </>
  );
}

/** Null as long as nobody can tell. */
function countOf({ isPending, isError }: LocalFirstResult<unknown>, shown: readonly unknown[]) {
  return isPending || isError ? null : shown.length;
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  loading: { paddingVertical: spacing.xxl },
});

import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { isMissing } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { POST_GRID_COLUMNS, PostGridTile } from '#/features/shared/feed/post-grid-tile';
import { StoryViewerModal } from '#/features/shared/stories/story-viewer-modal';
import { can, Permission, useActingCompanySession } from '#/modules/accounts';
import type { CompanyPostsTab, CompanyProfile } from '#/modules/company-profile';
import { type FeedPost, type StoryGroup, withoutHiddenStories } from '#/modules/feed';
import { NOTHING_HIDDEN, useHiddenContent } from '#/modules/moderation';
import { useServiceCatalog } from '#/queries/booking/use-service-catalog';
import { useDeletePost } from '#/queries/company-content/use-post-writes';
import { useCompanyProfile } from '#/queries/company-profile/use-company-profile';
import { useCompanyPosts } from '#/queries/feed/use-company-posts';
import { IconTabs } from '#/ui/kit/icon-tabs';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { NextPagesFooter } from '#/ui/layout/next-pages-footer';
import { PullToRefresh } from '#/ui/layout/pull-to-refresh';
import { useNextPages } from '#/ui/layout/use-next-pages';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';
import { spacing } from '#/ui/theme/scales';

import { OwnProfileActions } from './own-profile-actions';
import { PrivateNotice } from './private-notice';
import { ProfileActions } from './profile-actions';
import { ProfileHeader } from './profile-header';
import { CompanyServicesTab } from './services/company-services-tab';
import { tellOfPostFailure } from './tell-of-post-failure';
import { useActiveStories } from './use-active-stories';

const TABS = {
  posts: { icon: 'grid', label: 'quorvane.company.tab-posts' },
  tagged: { icon: 'person-circle', label: 'quorvane.company.tab-tagged' },
  services: { icon: 'pricetags', label: 'quorvane.company.tab-services' },
} as const;
/** As many of the grid's rows as a phone shows at first. */
const FIRST_ROWS = 4;

interface CompanyProfileViewProps {
  slug: string;
  /** Shows the list in full, at that post. */
  onOpenPost: (postId: string, tab: CompanyPostsTab) => void;
}

/** A company as consumers see it, and as it sees itself. */
export function CompanyProfileView({ slug, onOpenPost }: CompanyProfileViewProps) {
  const t = useT();
  const { data: profile, isPending, error, refetch } = useCompanyProfile(slug);
  if (profile) return <Profile profile={profile} onOpenPost={onOpenPost} onRefresh={refetch} />;
  if (isPending) return <Loading />;
  if (isMissing(error)) {
    return <Notice icon="storefront-outline" text={t('quorvane.company.not-found')} />;
  }
  return <Notice onRetry={refetch} />;
}

interface ProfileProps extends Pick<CompanyProfileViewProps, 'onOpenPost'> {
  profile: CompanyProfile;
  onRefresh: () => Promise<unknown>;
}

function Profile({ profile, onOpenPost, onRefresh }: ProfileProps) {
  const column = useScrollColumn();
  const { id, canViewPosts } = profile;
  const actingSession = useActingCompanySession();
  const isOwn = actingSession?.companyId === id;
  const isLocked = !canViewPosts && !isOwn;
  const hiddenByPerson = useHiddenContent();
  const { reportedPostIds, mutedCompanyIds } = isOwn ? NOTHING_HIDDEN : hiddenByPerson;
  const isMuted = Boolean(mutedCompanyIds[id]);

  const [tab, setTab] = useState<keyof typeof TABS>('posts');
  const showsServices = tab === 'services' && !isLocked;
  const postsTab = tab === 'tagged' ? 'tagged' : 'posts';
  const lists = { posts: useCompanyPosts(profile, 'posts'), tagged: useCompanyPosts(profile, 'tagged') };
  const list = showsServices || isLocked ? null : lists[postsTab];
  const posts = list ? postsOf(list) : [];
  const services = useServiceCatalog(showsServices ? id : null);

  const stories = useActiveStories(isLocked ? [] : [id]);
  // Whoever opens a muted company's profile may see its stories there.
  const [storyGroup] = withoutHiddenStories(stories.data ?? [], { reportedPostIds, mutedCompanyIds: {} });
  /** As they were when the photo was pressed, also when one ends meanwhile. */
  const [playing, setPlaying] = useState<StoryGroup | null>(null);
  const { mutateAsync: deletePost } = useDeletePost();
  const deleteStory = (storyId: string) =>
    deletePost(storyId).then(() => setPlaying(null), tellOfPostFailure);

  const refresh = () =>
    Promise.all([
      onRefresh(),
      lists.posts.refetch(),
      lists.tagged.refetch(),
      services.refetch(),
      !isLocked && stories.refetch(),
    ]);
  // A muted company's posts are hidden, however many there are.
  const pages = list && !isMuted ? list : undefined;
  const nextPages = useNextPages(pages, column.onScroll);

  return (
    <>
      <FlatList
        {...column}
        {...nextPages}
        contentContainerStyle={[column.contentContainerStyle, styles.content]}
        data={posts}
        keyExtractor={idOf}
        numColumns={POST_GRID_COLUMNS}
        initialNumToRender={FIRST_ROWS}
        windowSize={LIST_WINDOW}
        renderItem={({ item }) => (
          <PostGridTile
            post={item}
            showLikes={isOwn}
            onPress={() => onOpenPost(item.id, postsTab)}
            testID={`company-profile-${postsTab === 'tagged' ? 'tagged-' : ''}post-${item.id}`}
            hiddenTestID={`company-profile-post-hidden-${item.id}`}
          />
        )}
        ListHeaderComponent={
          <View style={styles.header}>
            <ProfileHeader
              profile={profile}
              isLocked={isLocked}
              isMuted={isMuted}
              likeCount={isOwn ? countLikes([...postsOf(lists.posts), ...postsOf(lists.tagged)]) : undefined}
              onPlayStories={storyGroup && (() => setPlaying(storyGroup))}
            />
            <View style={styles.actions}>
              {isOwn ? <OwnProfileActions companyId={id} /> : <ProfileActions profile={profile} />}
            </View>
            {!isLocked && (
              <IconTabs tabs={TABS} selected={tab} onSelect={setTab} testID="company-profile-tab" />
            )}
          </View>
        }
        ListEmptyComponent={
          showsServices ? (
            <CompanyServicesTab profile={profile} isOwner={isOwn} />
          ) : (
            <NoPosts profile={profile} list={list} isTagged={postsTab === 'tagged'} isOwn={isOwn} />
          )
        }
        ListFooterComponent={<NextPagesFooter pages={pages} />}
        refreshControl={<PullToRefresh onRefresh={refresh} />}
      />
      <StoryViewerModal
        group={playing}
        onClose={() => setPlaying(null)}
        onDeleteStory={can(actingSession, id, Permission.PostsDelete) ? deleteStory : undefined}
      />
    </>
  );
}

interface NoPostsProps {
  profile: CompanyProfile;
  /** Null when the company has to let people in. */
  list: ReturnType<typeof useCompanyPosts> | null;
  isTagged: boolean;
  isOwn: boolean;
}

function NoPosts({ profile, list, isTagged, isOwn }: NoPostsProps) {
  const t = useT();
  if (!list) return <PrivateNotice followStatus={profile.followStatus} />;
  if (list.isPending) return <Loading />;
  if (list.isError && list.pages.length === 0) return <Notice onRetry={list.refetch} />;
  const ofCompany = isOwn ? 'quorvane.company.no-posts-owner' : 'quorvane.company.no-posts';
  return <Notice icon="camera-outline" text={t(isTagged ? 'quorvane.company.no-tagged' : ofCompany)} />;
}

const idOf = ({ id }: FeedPost) => id;

const postsOf = ({ pages }: ReturnType<typeof useCompanyPosts>) => pages.flatMap(({ posts }) => posts);

/** An artist's post may stand in both lists. */
function countLikes(posts: FeedPost[]): number {
  const counts = new Map(posts.map(({ id, likeCount }) => [id, likeCount]));
  return [...counts.values()].reduce((sum, count) => sum + count, 0);
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  header: { gap: spacing.lg },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingHorizontal: spacing.lg },
});

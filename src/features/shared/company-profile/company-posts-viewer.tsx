import { View } from 'react-native';

import { isMissing } from '#/core/http/http-error';
import { useT } from '#/core/texts/use-t';
import { PostFeedList } from '#/features/shared/feed/post-list/post-feed-list';
import { can, Permission, useActingCompanySession } from '#/modules/accounts';
import { useCompanyProfile } from '#/queries/company-profile/use-company-profile';
import { useCompanyPosts } from '#/queries/feed/use-company-posts';
import { Notice } from '#/ui/kit/notice';
import { TopBar } from '#/ui/layout/top-bar';
import { makeStyles } from '#/ui/theme/make-styles';

import { PrivateNotice } from './private-notice';
import { useOpenPostMenu } from './use-post-menu';
import { usePostMetrics } from './use-post-metrics';

interface CompanyPostsViewerProps {
  slug: string;
  /** Where the list opens. */
  postId?: string;
  /** "tagged" for those of the company's artists. */
  tab?: string;
  /** For the company's own staff: each post with its figures and what can be done with it. */
  manage?: boolean;
}

/** A company's posts in full. */
export function CompanyPostsViewer({ slug, postId, tab, manage = false }: CompanyPostsViewerProps) {
  const t = useT();
  const styles = useStyles();
  const isTagged = tab === 'tagged';
  const profile = useCompanyProfile(slug);
  const { data: company } = profile;
  const list = useCompanyPosts(company, isTagged ? 'tagged' : 'posts');
  const actingSession = useActingCompanySession();
  const isOwn = actingSession !== null && actingSession.companyId === company?.id;
  const isLocked = company !== undefined && !company.canViewPosts && !isOwn;
  const isManaging = manage && isOwn;
  // The device may still have them from before.
  const posts = isLocked ? [] : list.pages.flatMap((page) => page.posts);
  const openMenu = useOpenPostMenu();
  const { data: metricsById } = usePostMetrics(
    posts.map(({ id }) => id),
    isManaging && can(actingSession, actingSession.companyId, Permission.PostsRead),
  );

  const isFailed = company ? list.isError && list.pages.length === 0 : profile.isError;
  const refresh = () => (company && !isLocked ? list.refetch() : profile.refetch());
  return (
    <View style={styles.screen}>
      <TopBar title={t('quorvane.company.posts')} backTestID="company-posts-back" />
      <PostFeedList
        posts={posts}
        loading={list.isPending && !isFailed && !isLocked}
        pages={isLocked ? undefined : list}
        onRefresh={refresh}
        initialPostId={postId}
        onMore={isManaging ? openMenu : undefined}
        hideFollow={isManaging}
        metricsById={isManaging ? metricsById : undefined}
        management={isManaging}
        empty={
          isLocked ? (
            <PrivateNotice followStatus={company.followStatus} />
          ) : !company && isMissing(profile.error) ? (
            <Notice icon="storefront-outline" text={t('quorvane.company.not-found')} />
          ) : isFailed ? (
            <Notice onRetry={refresh} />
          ) : (
            <Notice
              icon="camera-outline"
              text={t(isTagged ? 'quorvane.company.no-tagged' : 'quorvane.company.no-posts')}
            />
          )
        }
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({ screen: { flex: 1, backgroundColor: colors.bg } }));

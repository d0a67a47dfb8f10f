import { useRouter } from 'expo-router';
import { ScrollView } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useShowFirstScreen } from '#/features/shared/account/use-show-first-screen';
import { PostCard } from '#/features/shared/feed/post-card/post-card';
import { sharePost } from '#/features/shared/feed/post-card/share-post';
import type { FeedPost } from '#/modules/feed';
import { useToggleLikePost } from '#/queries/feed/use-toggle-like-post';
import { useToggleSavePost } from '#/queries/feed/use-toggle-save-post';
import { useFollowedCompanyIds, useToggleFollowCompany } from '#/queries/follows/followed-company-ids';
import { showAlert } from '#/ui/kit/show-alert';
import { useScrollColumn } from '#/ui/layout/use-scroll-column';

interface SharedPostCardProps {
  post: FeedPost;
  isSignedIn: boolean;
}

/** Whoever hasn't signed in can read the post and share it. */
export function SharedPostCard({ post, isSignedIn }: SharedPostCardProps) {
  const t = useT();
  const router = useRouter();
  const showFirstScreen = useShowFirstScreen();
  const { contentContainerStyle: column } = useScrollColumn({ underTabBar: false });
  const { data: followedIds = [] } = useFollowedCompanyIds();
  const { mutate: toggleFollow } = useToggleFollowCompany();
  const { mutate: toggleLike } = useToggleLikePost();
  const { mutate: toggleSave } = useToggleSavePost();

  const askToSignIn = () =>
    showAlert({
      title: t('quorvane.auth.sign-in-required-title'),
      message: t('quorvane.auth.sign-in-required'),
      buttons: [
        { text: t('quorvane.common.not-now'), style: 'cancel' },
        { text: t('quorvane.auth.sign-in'), onPress: showFirstScreen },
      ],
    });
  const actions = isSignedIn
    ? {
        onToggleLike: (postId: string, like: boolean) => toggleLike({ postId, like }),
        onToggleSave: (postId: string, save: boolean) => toggleSave({ postId, save }),
        onToggleFollow: (companyId: string, follow: boolean) => toggleFollow({ companyId, follow }),
        onOpenCompany: ({ companySlug }: FeedPost) =>
          // No tab lies beneath: unless it is named, the visits' would open.
          router.push({ pathname: '/(app)/(tabs)/(home)/company/[slug]', params: { slug: companySlug } }),
      }
    : {
        onToggleLike: askToSignIn,
        onToggleSave: askToSignIn,
        onToggleFollow: askToSignIn,
        onOpenCompany: askToSignIn,
        // The sign-in says itself that booking needs it.
        onBook: showFirstScreen,
      };
  return (
    <ScrollView contentContainerStyle={[column, { paddingHorizontal: 0 }]}>
      <PostCard
        post={post}
        isFollowing={isSignedIn && followedIds.includes(post.companyId)}
        onShare={sharePost}
        {...actions}
      />
    </ScrollView>
  );
}

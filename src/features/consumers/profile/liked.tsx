import { useT } from '#/core/texts/use-t';
import { useLikedPosts } from '#/queries/feed/use-liked-posts';

import { MarkedPostsScreen } from './marked-posts-screen';

export function Liked({ postId }: { postId?: string }) {
  const t = useT();
  return (
    <MarkedPostsScreen
      title={t('quorvane.profile.liked')}
      backTestID="liked-back-button"
      marked={useLikedPosts()}
      postId={postId}
      empty={{ icon: 'heart-outline', text: t('quorvane.profile.liked-empty') }}
    />
  );
}

import { useT } from '#/core/texts/use-t';
import { useLikedPosts } from '#/features/feed/data/use-liked-posts';
import { Notice } from '#/ui/kit/notice';

import { MarkedPostsScreen } from './marked-posts-screen';

export function Liked({ postId }: { postId?: string }) {
  const t = useT();
  const liked = useLikedPosts();
  return (
    <MarkedPostsScreen
      title={t('quorvane.profile.liked')}
      backTestID="liked-back-button"
      marked={liked}
      postId={postId}
      empty={
        liked.isError ? (
          <Notice onRetry={liked.refetch} />
        ) : (
          <Notice icon="heart-outline" text={t('quorvane.profile.liked-empty')} />
        )
      }
    />
  );
}

import { useT } from '#/core/texts/use-t';
import { useSavedPosts } from '#/features/feed/post-list/use-saved-posts';
import { Notice } from '#/ui/kit/notice';

import { MarkedPostsScreen } from './marked-posts-screen';

export function Saved({ postId }: { postId?: string }) {
  const t = useT();
  const saved = useSavedPosts();
  return (
    <MarkedPostsScreen
      title={t('quorvane.saved.title')}
      backTestID="saved-back-button"
      marked={saved}
      postId={postId}
      empty={
        saved.isError ? (
          <Notice text={t('quorvane.saved.load-failed')} onRetry={saved.refetch} />
        ) : (
          <Notice icon="bookmark-outline" text={t('quorvane.saved.empty')} />
        )
      }
    />
  );
}

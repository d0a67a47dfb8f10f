import { useT } from '#/core/texts/use-t';
import { useSavedPosts } from '#/queries/feed/use-saved-posts';

import { MarkedPostsScreen } from './marked-posts-screen';

export function Saved({ postId }: { postId?: string }) {
  const t = useT();
  return (
    <MarkedPostsScreen
      title={t('quorvane.saved.title')}
      backTestID="saved-back-button"
      marked={useSavedPosts()}
      postId={postId}
      empty={{ icon: 'bookmark-outline', text: t('quorvane.saved.empty') }}
      failure={t('quorvane.saved.load-failed')}
    />
  );
}

import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useLanguage } from '#/core/texts/use-t';
import { applyInteractionOverrides, sortLikedPosts, usePostInteractionsStore } from '#/modules/feed';
import { useHiddenContent } from '#/modules/moderation';

import { FEED_KEY } from './feed-key';
import { useSavedPosts } from './use-saved-posts';

/** What the consumer likes, as they are to see it: last liked first. */
export function useLikedPosts() {
  const { getLocalLikedPostsUseCase, syncLikedPostsUseCase } = useContainer();
  const overrides = usePostInteractionsStore(({ byPostId }) => byPostId);
  const hidden = useHiddenContent();
  const { data: saved, isSyncSettled, isSyncFailed } = useSavedPosts();
  const liked = useLocalFirst(
    [...FEED_KEY, 'liked', useLanguage()],
    () => getLocalLikedPostsUseCase.execute(),
    () => syncLikedPostsUseCase.execute(),
  );
  // The server sends a liked post again when the post changes, not when it is saved or no longer is.
  const savedIds = new Set(saved?.map(({ id }) => id));
  const knowsAllSaved = isSyncSettled && !isSyncFailed;
  const sorted = sortLikedPosts(liked.data ?? []).map((post) => {
    const savedByMe = savedIds.has(post.id) || (post.savedByMe && !knowsAllSaved);
    return savedByMe === post.savedByMe ? post : { ...post, savedByMe };
  });
  return { ...liked, posts: applyInteractionOverrides(sorted, overrides, hidden) };
}

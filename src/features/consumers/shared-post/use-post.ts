import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import {
  applyInteractionOverride,
  type FeedPost,
  PostNotFoundError,
  usePostInteractionsStore,
} from '#/modules/feed';
import { FEED_KEY } from '#/queries/feed/feed-key';

/** One post, for anybody. Whoever has signed in sees what they like and have saved. */
export function usePost(postId: string, isSignedIn: boolean) {
  const { getPostUseCase } = useContainer();
  const override = usePostInteractionsStore(({ byPostId }) => byPostId[postId]);
  return useQuery({
    queryKey: [...FEED_KEY, 'post', postId, isSignedIn],
    // Null once it is gone: else the device would go on showing what it keeps of it.
    queryFn: () => getPostUseCase.execute(postId).catch(nullIfGone),
    select: (post: FeedPost | null) => post && applyInteractionOverride(post, override),
    // A like may have come after what the device keeps of the post.
    staleTime: 0,
  });
}

function nullIfGone(error: unknown): null {
  if (error instanceof PostNotFoundError) return null;
  throw error;
}

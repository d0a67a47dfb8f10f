import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { retryUnlessMissing } from '#/core/query/retry-unless-missing';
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
    queryFn: () => getPostUseCase.execute(postId),
    select: (post: FeedPost) => applyInteractionOverride(post, override),
    // A like may have come after what the device keeps of the post.
    staleTime: 0,
    retry: (failures, error) => !(error instanceof PostNotFoundError) && retryUnlessMissing(failures, error),
  });
}

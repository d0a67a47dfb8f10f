import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { FEED_KEY } from '#/queries/feed/feed-key';

/** For stories that were shown a while ago: they end soon, so none are kept on the device. */
export const STORIES_GC_MS = 300_000;

export const FOLLOWING_STORIES_KEY = [...FEED_KEY, 'following-stories'];

/** The stories of the companies that the consumer follows. */
export function useFollowingStories() {
  const { getFollowingStoriesUseCase } = useContainer();
  return useQuery({
    queryKey: FOLLOWING_STORIES_KEY,
    queryFn: () => getFollowingStoriesUseCase.execute(),
    staleTime: 0,
    gcTime: STORIES_GC_MS,
    meta: { persist: false },
  });
}

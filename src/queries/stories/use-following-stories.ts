import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';

/** For stories that were shown a while ago: they end soon, so none are kept on the device. */
export const STORIES_GC_MS = 300_000;

/** The stories of the companies that the consumer follows. */
export function useFollowingStories() {
  const { getFollowingStoriesUseCase } = useContainer();
  return useQuery({
    queryKey: ['feed', 'following-stories'],
    queryFn: () => getFollowingStoriesUseCase.execute(),
    staleTime: 0,
    gcTime: STORIES_GC_MS,
    meta: { persist: false },
  });
}

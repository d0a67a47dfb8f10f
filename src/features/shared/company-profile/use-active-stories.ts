import { useQuery } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { FEED_KEY } from '#/queries/feed/feed-key';
import { STORIES_GC_MS } from '#/queries/stories/use-following-stories';

/** The stories of these companies, followed or not. */
export function useActiveStories(companyIds: readonly string[]) {
  const { getActiveStoriesUseCase } = useContainer();
  return useQuery({
    queryKey: [...FEED_KEY, 'active-stories', [...companyIds].sort().join(',')],
    queryFn: () => getActiveStoriesUseCase.execute(companyIds),
    staleTime: 0,
    gcTime: STORIES_GC_MS,
    enabled: companyIds.length > 0,
    meta: { persist: false },
  });
}

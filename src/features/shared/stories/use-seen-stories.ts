import { useQuery, useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import type { StorySlide } from '#/modules/feed';
import { FEED_KEY } from '#/queries/feed/feed-key';

const SEEN_STORIES_QUERY_KEY = [...FEED_KEY, 'stories-seen'];

/** How far the consumer has seen each company's stories, by the companies' ids. */
export function useSeenStories() {
  const { getSeenStoriesUseCase, markStorySeenUseCase } = useContainer();
  const client = useQueryClient();
  const { data: seen = {} } = useQuery({
    queryKey: SEEN_STORIES_QUERY_KEY,
    queryFn: () => getSeenStoriesUseCase.execute(),
    staleTime: Infinity,
    meta: { persist: false },
  });
  const markSeen = (companyId: string, slide: StorySlide) =>
    markStorySeenUseCase
      .execute(companyId, slide)
      .then(() => client.invalidateQueries({ queryKey: SEEN_STORIES_QUERY_KEY }))
      .catch(captureError);
  return { seen, markSeen };
}

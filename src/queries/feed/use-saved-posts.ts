import { useMemo } from 'react';

import { useContainer } from '#/container/use-container';
import { useLocalFirst } from '#/core/query/use-local-first';
import { useLanguage } from '#/core/texts/use-t';
import { applyInteractionOverrides, sortSavedPosts, usePostInteractionsStore } from '#/modules/feed';
import { useHiddenContent } from '#/modules/moderation';

import { FEED_KEY } from './feed-key';

/** Begins the key of the list in each language. */
export const SAVED_POSTS_QUERY_KEY = [...FEED_KEY, 'saved'];

export function useSavedPosts() {
  const { getLocalSavedPostsUseCase, syncSavedPostsUseCase } = useContainer();
  const language = useLanguage();
  const saved = useLocalFirst(
    [...SAVED_POSTS_QUERY_KEY, language],
    () => getLocalSavedPostsUseCase.execute(),
    () => syncSavedPostsUseCase.execute(),
  );
  const overrides = usePostInteractionsStore(({ byPostId }) => byPostId);
  const hidden = useHiddenContent();
  const { data } = saved;
  const sorted = useMemo(() => sortSavedPosts(data ?? []), [data]);
  return { ...saved, posts: applyInteractionOverrides(sorted, overrides, hidden) };
}

import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useEffect } from 'react';

import type { FeedPost } from '#/modules/feed';

type PostList = RefObject<Pick<LegendListRef, 'getState'> | null>;

const lists = new Set<PostList>();

/** Tells of what is read in the list as long as it is there. */
export function useReadPosts(list: PostList): void {
  useEffect(() => {
    lists.add(list);
    return () => void lists.delete(list);
  }, [list]);
}

/** Of each list the last post in view. Whoever is at the top of one reads what is new there. */
export function postsBeingRead(): FeedPost[] {
  return [...lists].flatMap(({ current }) => {
    const state = current?.getState();
    const post = state && state.scroll > 0 ? (state.data[state.end] as FeedPost | undefined) : undefined;
    return post ?? [];
  });
}

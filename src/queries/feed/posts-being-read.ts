import type { LegendListRef } from '@legendapp/list/react-native';
import { type RefObject, useEffect } from 'react';

import type { FeedPost } from '#/modules/feed';

type PostList = RefObject<Pick<LegendListRef, 'getState' | 'anchorVisibleContent'> | null>;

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

/** Before a company's posts go: where one of them is the next to be read, lists don't keep their place by themselves. */
export function keepPlaceWithout(companyId: string): void {
  for (const { current: list } of lists) {
    const state = list?.getState();
    // What the state says to be in view may lag behind.
    const first = list?.anchorVisibleContent({ hold: false });
    if (!state || !first || state.scroll <= 0) continue;
    const unread: FeedPost[] = state.data.slice(state.indexByKey(first.key));
    const staying = unread.find((post) => post.companyId !== companyId);
    if (staying) list?.anchorVisibleContent({ key: staying.id });
  }
}

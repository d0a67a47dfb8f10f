import type {
  OnViewableItemsChangedInfo,
  ViewabilityConfigCallbackPairs,
} from '@legendapp/list/react-native';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { useContainer } from '#/container/use-container';
import { useSessionStore } from '#/core/sessions/session-store';
import type { FeedPost } from '#/modules/feed';

const STAY_MS = 1000;

/**
 * Counts a post as seen once most of it has stayed in view for a moment, or once it has filled most of the list, should
 * it be higher than that. Gives the settings by which the list tells so, always the same.
 */
export function usePostViews(): ViewabilityConfigCallbackPairs<FeedPost> {
  const { recordPostViewsUseCase } = useContainer();
  const [{ pairs, stop }] = useState(() => {
    const see = (postId: string) => {
      if (useSessionStore.getState().hasSession) void recordPostViewsUseCase.seen(postId);
    };
    const mostOfPost = whenStaying(see);
    const mostOfList = whenStaying(see);
    return {
      pairs: [
        { viewabilityConfig: { id: 'post', itemVisiblePercentThreshold: 60 }, ...mostOfPost },
        { viewabilityConfig: { id: 'list', viewAreaCoveragePercentThreshold: 60 }, ...mostOfList },
      ],
      stop() {
        mostOfPost.stop();
        mostOfList.stop();
      },
    };
  });

  useEffect(() => stop, [stop]);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') void recordPostViewsUseCase.flush();
    });
    return () => subscription.remove();
  }, [recordPostViewsUseCase]);
  return pairs;
}

/** The list's own `minimumViewTime` also counts what is only passing by at that moment. */
function whenStaying(see: (postId: string) => void) {
  const timers = new Map<string, ReturnType<typeof setTimeout>>();
  return {
    onViewableItemsChanged({ changed }: OnViewableItemsChangedInfo<FeedPost>) {
      for (const { item, isViewable } of changed) {
        clearTimeout(timers.get(item.id));
        timers.delete(item.id);
        if (isViewable) timers.set(item.id, setTimeout(see, STAY_MS, item.id));
      }
    },
    stop() {
      timers.forEach((timer) => clearTimeout(timer));
      timers.clear();
    },
  };
}

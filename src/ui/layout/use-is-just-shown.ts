import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

/** As long as people take to see where they are. */
const GLANCE_MS = 400;

/**
 * Tells whether the screen has only just come to the front. A tap that a gesture hears then was meant for the screen
 * before; what is a `Pressable` knows by itself.
 */
export function useIsJustShown(): () => boolean {
  const shownAt = useRef(0);
  useFocusEffect(
    useCallback(() => {
      shownAt.current = Date.now();
    }, []),
  );
  return () => Date.now() - shownAt.current < GLANCE_MS;
}

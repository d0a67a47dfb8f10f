import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useContainer } from '#/container/use-container';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';

/**
 * Reads lists of what the consumer likes, saved and follows again when they come back to them, and once the server has
 * heard of what they did just before.
 */
export function useFreshLists(refresh: () => void): void {
  const { pendingActions } = useContainer();
  const latest = useEffectEvent(refresh);
  const isFocused = useIsFocused();
  useReturnToScreen(refresh);
  useEffect(() => {
    if (isFocused) return pendingActions.onSent(() => latest());
  }, [isFocused, pendingActions]);
}

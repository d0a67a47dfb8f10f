import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

/** For what may have changed while people were on another screen. */
export function useReturnToScreen(onReturn: () => void): void {
  const latest = useEffectEvent(onReturn);
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    if (isFocused && wasLeft.current) latest();
    wasLeft.current = !isFocused;
  }, [isFocused]);
}

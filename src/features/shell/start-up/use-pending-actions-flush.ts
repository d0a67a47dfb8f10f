import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { onReturnToApp } from '#/platform/on-return-to-app';

const INTERVAL_MS = 30_000;

/** Sends the likes, follows and the like that were made without a network, as soon as it is back. */
export function usePendingActionsFlush(enabled: boolean): void {
  const { pendingActions } = useContainer();
  useEffect(() => {
    if (!enabled) return;
    const flush = () => {
      pendingActions.flush().catch(() => {});
    };
    flush();
    const timer = setInterval(flush, INTERVAL_MS);
    const stopListening = onReturnToApp(flush);
    return () => {
      clearInterval(timer);
      stopListening();
    };
  }, [enabled, pendingActions]);
}

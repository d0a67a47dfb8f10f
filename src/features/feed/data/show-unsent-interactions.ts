import { useEffect } from 'react';

import { useContainer } from '#/container/use-container';
import { captureError } from '#/core/monitoring';
import { usePostInteractionsStore } from '#/modules/posts';

/** Shows the likes and saves of an earlier run of the app that the server hasn't heard of yet. */
export function useUnsentInteractions(enabled: boolean): void {
  const { pendingActions } = useContainer();
  useEffect(() => {
    if (!enabled) return;
    const { setLike, setSave } = usePostInteractionsStore.getState();
    const show = async () => {
      for (const { kind, targetId, on } of await pendingActions.pending()) {
        if (kind === 'like') setLike(targetId, on);
        if (kind === 'save') setSave(targetId, on);
      }
    };
    show().catch(captureError);
  }, [enabled, pendingActions]);
}

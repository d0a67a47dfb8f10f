import type { Container } from '#/container/create-container';
import { usePostInteractionsStore } from '#/modules/feed';

/** Shows the likes and saves of an earlier run of the app that the server hasn't heard of yet. */
export async function showUnsentInteractions({ pendingActions }: Pick<Container, 'pendingActions'>) {
  const { setLike, setSave } = usePostInteractionsStore.getState();
  for (const { kind, targetId, on } of await pendingActions.pending()) {
    if (kind === 'like') setLike(targetId, on);
    if (kind === 'save') setSave(targetId, on);
  }
}

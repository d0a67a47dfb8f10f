import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { usePostInteractionsStore } from '#/modules/feed';

import { keepInteractions } from './keep-interactions';

/** Shows at once; the server hears of it as soon as there is a network. */
export function useToggleLikePost() {
  const { pendingActions, applyLikeToSavedPostUseCase } = useContainer();
  const { setLike } = usePostInteractionsStore.getState();
  return useMutation({
    onMutate: ({ postId, like }: { postId: string; like: boolean }) => {
      const before = usePostInteractionsStore.getState().byPostId[postId]?.likedByMe;
      setLike(postId, like);
      return before;
    },
    mutationFn: ({ postId, like }) => pendingActions.enqueue('like', postId, like),
    onSuccess: (_stored, { postId, like }) => {
      void keepInteractions(postId);
      // The next sync of the saved posts brings it as well.
      return applyLikeToSavedPostUseCase.execute(postId, like).catch(() => {});
    },
    onError: (_error, { postId }, before) => setLike(postId, before),
  });
}

import { useMutation } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { usePostInteractionsStore } from '#/modules/feed';

import { keepInteractions } from './keep-interactions';
import { SAVED_POSTS_QUERY_KEY } from './use-saved-posts';

/** Shows at once; the server hears of it as soon as there is a network. */
export function useToggleSavePost() {
  const { pendingActions } = useContainer();
  const { setSave } = usePostInteractionsStore.getState();
  return useMutation({
    onMutate: ({ postId, save }: { postId: string; save: boolean }) => {
      const before = usePostInteractionsStore.getState().byPostId[postId]?.savedByMe;
      setSave(postId, save);
      return before;
    },
    mutationFn: ({ postId, save }) => pendingActions.enqueue('save', postId, save),
    onSuccess: (_stored, { postId }) => void keepInteractions(postId),
    onError: (_error, { postId }, before) => setSave(postId, before),
    onSettled: (_result, _error, _toggle, _before, { client }) =>
      client.invalidateQueries({ queryKey: SAVED_POSTS_QUERY_KEY, refetchType: 'none' }),
  });
}

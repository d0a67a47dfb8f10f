import { act, renderHook, waitFor } from '@testing-library/react-native';

import { usePostInteractionsStore } from '#/modules/feed';
import { useToggleLikePost } from '#/queries/feed/use-toggle-like-post';
import { useToggleSavePost } from '#/queries/feed/use-toggle-save-post';
import { withContainer } from '#/testing/with-container';

const enqueue = jest.fn();
const execute = jest.fn();

function showToggles() {
  const { wrapper } = withContainer({
    pendingActions: { enqueue },
    applyLikeToSavedPostUseCase: { execute },
  });
  const { result } = renderHook(() => ({ like: useToggleLikePost(), save: useToggleSavePost() }), {
    wrapper,
  });
  return result;
}

beforeEach(() => act(() => usePostInteractionsStore.getState().reset()));

test("a like shows at once, and stays although the stored copy of the post can't be written", async () => {
  enqueue.mockResolvedValue(undefined);
  execute.mockRejectedValue(new Error('full'));
  const toggles = showToggles();
  act(() => toggles.current.like.mutate({ postId: '1', like: true }));
  await waitFor(() => expect(toggles.current.like.isSuccess).toBe(true));
  expect(enqueue).toHaveBeenCalledWith('like', '1', true);
  expect(execute).toHaveBeenCalledWith('1', true);
  expect(usePostInteractionsStore.getState().byPostId).toEqual({ 1: { likedByMe: true } });
});

test('what could not be stored goes back, and nothing else', async () => {
  let fail = () => {};
  enqueue.mockImplementationOnce(() => new Promise((_, reject) => (fail = () => reject(new Error('full')))));
  enqueue.mockResolvedValue(undefined);
  const toggles = showToggles();
  act(() => toggles.current.like.mutate({ postId: '1', like: true }));
  await act(() => toggles.current.save.mutateAsync({ postId: '1', save: true }));
  act(() => fail());
  await waitFor(() => expect(toggles.current.like.isError).toBe(true));
  expect(usePostInteractionsStore.getState().byPostId[1]).toEqual({ likedByMe: undefined, savedByMe: true });
});

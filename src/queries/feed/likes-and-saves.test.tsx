import { act, renderHook, waitFor } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import type { HttpClient } from '#/core/http/http-client';
import { createFeedModule, usePostInteractionsStore } from '#/modules/feed';
import { feedPost } from '#/testing/feed-post';
import { withContainer } from '#/testing/with-container';

import { useLikedPosts } from './use-liked-posts';
import { useToggleLikePost } from './use-toggle-like-post';
import { useToggleSavePost } from './use-toggle-save-post';

/** Liked long ago, when the first was still saved and the second wasn't. */
const liked = [
  { post: feedPost('1', { savedByMe: true }), likedAt: '2026-03-02' },
  { post: feedPost('2'), likedAt: '2026-03-01' },
];
const post = async (path: string) => ({
  changed: path.includes('liked') ? liked : [feedPost('2')],
  removedIds: [],
  syncedAt: 't1',
});
const enqueue = jest.fn();
const { wrapper } = withContainer({
  ...createFeedModule({
    httpClient: { post } as unknown as HttpClient,
    rowStore: new SqliteRowStore(),
    appLanguage: () => 'es',
  }),
  pendingActions: { enqueue },
});

beforeEach(() => {
  enqueue.mockReset().mockResolvedValue(undefined);
  act(() => usePostInteractionsStore.getState().reset());
});

test('liked posts show as saved what is saved now', async () => {
  const { result } = renderHook(useLikedPosts, { wrapper });
  await waitFor(() =>
    expect(result.current.posts).toMatchObject([
      { id: '1', savedByMe: false },
      { id: '2', savedByMe: true },
    ]),
  );
});

test('a like that could not be kept is taken back, but not what was saved meanwhile', async () => {
  const { result } = renderHook(() => ({ like: useToggleLikePost(), save: useToggleSavePost() }), {
    wrapper,
  });
  const shown = () => usePostInteractionsStore.getState().byPostId['1'];
  await act(() => result.current.like.mutateAsync({ postId: '1', like: true }));
  expect(shown()).toEqual({ likedByMe: true });

  let refuse = (_: Error) => {};
  enqueue.mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
  await act(async () => {
    const unlike = result.current.like.mutateAsync({ postId: '1', like: false });
    await result.current.save.mutateAsync({ postId: '1', save: true });
    refuse(new Error('full'));
    await expect(unlike).rejects.toThrow('full');
  });
  expect(shown()).toEqual({ likedByMe: true, savedByMe: true });
  expect(enqueue.mock.calls).toEqual([
    ['like', '1', true],
    ['like', '1', false],
    ['save', '1', true],
  ]);
});

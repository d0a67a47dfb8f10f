import { act, renderHook, waitFor } from '@testing-library/react-native';

import { queryPersister } from '#/core/query/query-persister';
import { useAccountsStore } from '#/modules/accounts';
import type { CompanyProfile } from '#/modules/company-profile';
import { usePostInteractionsStore } from '#/modules/feed';
import { useModerationStore } from '#/modules/moderation';
import { feedPost } from '#/testing/feed-post';
import { withContainer } from '#/testing/with-container';

import { keepInteractions } from './keep-interactions';
import { useCompanyPosts } from './use-company-posts';

test('nobody asks for posts that they may not see, and a muted company shows them to its staff only', async () => {
  const post = { id: 'p1', companyId: 'c1' };
  const getPosts = jest.fn().mockResolvedValue({ posts: [post], nextCursor: null });
  const { wrapper } = withContainer({ getCompanyPostsUseCase: { execute: getPosts } });
  const locked = { id: 'c1', canViewPosts: false } as CompanyProfile;
  const { result, rerender, unmount } = renderHook((company: CompanyProfile) => useCompanyPosts(company), {
    wrapper,
    initialProps: locked,
  });
  await act(() => result.current.refetch());
  expect(getPosts).not.toHaveBeenCalled();

  const open = { ...locked, canViewPosts: true };
  rerender(open);
  await waitFor(() => expect(result.current.pages[0]?.posts).toEqual([post]));
  act(() => useModerationStore.getState().setMuted('c1', true));
  expect(result.current.pages[0]?.posts).toEqual([]);

  rerender(locked);
  act(() =>
    useAccountsStore.setState({
      active: { kind: 'company', companyId: 'c1' },
      companySession: { companyId: 'c1' } as never,
    }),
  );
  await waitFor(() => expect(getPosts).toHaveBeenLastCalledWith(locked, null, 'posts', true));
  await waitFor(() => expect(result.current.pages[0]?.posts).toEqual([post]));
  unmount();
});

test('the next start shows what was liked, also without a network', async () => {
  const getPosts = jest.fn().mockResolvedValueOnce({ posts: [feedPost('p1')], nextCursor: null });
  const { client, wrapper } = withContainer({ getCompanyPostsUseCase: { execute: getPosts } });
  const persister = queryPersister().persisterFn;
  client.setDefaultOptions({ queries: { persister, retry: false, gcTime: Infinity } });
  const company = { id: 'c2', canViewPosts: true } as CompanyProfile;
  const show = () => renderHook(() => useCompanyPosts(company), { wrapper });
  const { result, unmount } = show();
  await waitFor(() => expect(result.current.pages).toHaveLength(1));
  act(() => usePostInteractionsStore.getState().setLike('p1', true));
  await keepInteractions('p1');
  unmount();
  client.clear();
  act(() => usePostInteractionsStore.getState().reset());

  getPosts.mockRejectedValue(new Error('offline'));
  const next = show();
  await waitFor(() =>
    expect(next.result.current.pages[0]?.posts).toMatchObject([{ likedByMe: true, likeCount: 1 }]),
  );
  next.unmount();
});

import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAccountsStore } from '#/modules/accounts';
import type { CompanyProfile } from '#/modules/company-profile';
import { useModerationStore } from '#/modules/moderation';
import { withContainer } from '#/testing/with-container';

import { useCompanyPosts } from './use-company-posts';

test('nobody asks for posts that they may not see, and a muted company shows none', async () => {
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
  unmount();
});

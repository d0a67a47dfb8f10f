import { act, renderHook, waitFor } from '@testing-library/react-native';

import { queryClient } from '#/core/query/query-client';
import { useSessionStore } from '#/core/sessions/session-store';
import { withContainer } from '#/testing/with-container';

import { useFollowedCompanyIds, useToggleFollowCompany } from './followed-company-ids';

test('a follow shows at once and after a restart without a network; one that can’t be stored is gone by itself', async () => {
  useSessionStore.getState().setSession(true, 'Ana');
  const fetchIds = jest.fn().mockResolvedValueOnce(['ambar']).mockRejectedValue(new Error('offline'));
  const enqueue = jest.fn().mockResolvedValue(undefined);
  const services = { getFollowedCompanyIdsUseCase: { execute: fetchIds }, pendingActions: { enqueue } };
  const start = () =>
    renderHook(() => ({ ids: useFollowedCompanyIds().data, toggle: useToggleFollowCompany().mutateAsync }), {
      wrapper: withContainer(services, queryClient).wrapper,
    });
  const { result, unmount } = start();
  await waitFor(() => expect(result.current.ids).toEqual(['ambar']));

  await act(async () => {
    let refuse = (_: Error) => {};
    enqueue.mockReturnValueOnce(new Promise((_, reject) => (refuse = reject)));
    const refused = result.current.toggle({ companyId: 'norte', follow: true });
    await result.current.toggle({ companyId: 'lumen', follow: true });
    refuse(new Error('disk full'));
    await expect(refused).rejects.toThrow('disk full');
  });
  expect(result.current.ids).toEqual(['ambar', 'lumen']);

  unmount();
  queryClient.clear();
  const { result: restarted, unmount: end } = start();
  await waitFor(() => expect(restarted.current.ids).toEqual(['ambar', 'lumen']));
  end();
  queryClient.clear();
});

import { renderHook } from '@testing-library/react-native';

import { localDatabase } from '#/core/database/local-database';
import { useSessionStore } from '#/core/sessions/session-store';
import { useAccountsStore } from '#/modules/accounts';
import { engineOf } from '#/platform/database.node';
import { withContainer } from '#/testing/with-container';

import { useMergeAccount } from './use-merge-account';

test('only a merge that was made starts everything afresh, for the session that it gave', async () => {
  await localDatabase();
  const database = engineOf('quorvane.db');
  database.exec("INSERT INTO watermarks (key, last_sync) VALUES ('visits', '1')");
  const execute = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  const session = { accessToken: 'access', refreshToken: 'refresh', clientName: 'Ana Torres', phone: '' };
  const { client, wrapper } = withContainer({
    mergeAccountUseCase: { execute },
    sessionRepository: { getCurrentSession: () => session },
  });
  client.setQueryData(['me', 'profile'], { name: 'Ana' });
  useAccountsStore.getState().setAccountsFailed();
  const kept = () => [
    database.all('SELECT * FROM watermarks').length,
    client.getQueryCache().getAll().length,
    useAccountsStore.getState().loaded,
    useSessionStore.getState().clientName,
  ];

  const { result } = renderHook(useMergeAccount, { wrapper });
  const answer = { phone: '573001112233', code: '123456' };
  expect(await result.current.mutateAsync(answer)).toBe(false);
  expect(kept()).toEqual([1, 1, true, null]);
  expect(await result.current.mutateAsync(answer)).toBe(true);
  expect(kept()).toEqual([0, 0, false, 'Ana Torres']);
});

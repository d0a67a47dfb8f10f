import { QueryClient } from '@tanstack/react-query';

import { clearUserData, oweWipe } from '#/core/query/clear-user-data';
import { useSessionStore } from '#/core/sessions/session-store';
import { PERSONAL_ACCOUNT, useAccountsStore } from '#/modules/accounts';

import { isLeavingAccount, leaveAccount } from './leave-account';

jest.mock('#/core/query/clear-user-data');

test('a way out that fails at every step still ends at the login, with nothing of the user left', async () => {
  const queryClient = new QueryClient();
  queryClient.setQueryData(['me', 'profile'], { name: 'Ana' });
  useSessionStore.getState().setSession(true, 'Ana');
  useAccountsStore.getState().setActive({ kind: 'company', companyId: 'c1' }, null);
  jest.mocked(clearUserData).mockRejectedValue(new Error('disk full'));
  const signOutUseCase = {
    execute: jest.fn(() => {
      // Should the app die from here on, the next start finds a wipe to do.
      expect(oweWipe).toHaveBeenCalled();
      return Promise.reject(new Error('locked'));
    }),
  };

  let leftBehind: unknown;
  useSessionStore.subscribe(() => {
    leftBehind = [queryClient.getQueryCache().getAll(), useAccountsStore.getState().active];
  });
  const first = leaveAccount(signOutUseCase, queryClient);
  const second = leaveAccount(signOutUseCase, queryClient);
  expect(isLeavingAccount()).toBe(true);
  await expect(Promise.all([first, second])).rejects.toThrow('locked');

  expect(signOutUseCase.execute).toHaveBeenCalledTimes(1);
  expect(leftBehind).toEqual([[], PERSONAL_ACCOUNT]);
  expect(useSessionStore.getState()).toMatchObject({ hasSession: false, clientName: null });
  expect(isLeavingAccount()).toBe(false);
});

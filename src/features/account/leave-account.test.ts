import { QueryClient } from '@tanstack/react-query';

import { clearUserData } from '#/core/query/clear-user-data';
import { useSessionStore } from '#/core/sessions/session-store';
import { PERSONAL_ACCOUNT, useAccountsStore } from '#/modules/accounts';
import { showAlert, useAlertQueue } from '#/ui/kit/show-alert';

import { isLeavingAccount, leaveAccount } from './leave-account';

jest.mock('#/core/query/clear-user-data');

test('a way out that fails at every step still ends at the login, with nothing of the user left', async () => {
  const queryClient = new QueryClient();
  queryClient.setQueryData(['me', 'profile'], { name: 'Ana' });
  useSessionStore.getState().setSession(true, 'Ana');
  useAccountsStore.getState().setActive({ kind: 'company', companyId: 'c1' }, null);
  showAlert({ title: 'Cancel the visit?' });
  showAlert({ title: 'The account will be deleted', outlivesSignOut: true });
  jest.mocked(clearUserData).mockRejectedValue(new Error('disk full'));
  const services = {
    signOutUseCase: { execute: jest.fn().mockRejectedValue(new Error('locked')) },
    sessionRepository: { getCurrentSession: () => null },
  } as unknown as Parameters<typeof leaveAccount>[0];

  let leftBehind: unknown;
  useSessionStore.subscribe(() => {
    const alerts = useAlertQueue.getState().map(({ title }) => title);
    leftBehind = [queryClient.getQueryCache().getAll(), useAccountsStore.getState().active, alerts];
  });
  const first = leaveAccount(services, queryClient);
  const second = leaveAccount(services, queryClient);
  expect(isLeavingAccount()).toBe(true);
  await expect(Promise.all([first, second])).rejects.toThrow('locked');

  expect(services.signOutUseCase.execute).toHaveBeenCalledTimes(1);
  expect(leftBehind).toEqual([[], PERSONAL_ACCOUNT, ['The account will be deleted']]);
  expect(useSessionStore.getState()).toMatchObject({ hasSession: false, clientName: null });
  expect(isLeavingAccount()).toBe(false);
});

import { clearUserData } from '#/core/query/clear-user-data';
import { useSessionStore } from '#/core/sessions/session-store';
import { PERSONAL_ACCOUNT, useAccountsStore } from '#/modules/accounts';
import { usePostInteractionsStore } from '#/modules/feed';
import { useModerationStore } from '#/modules/moderation';
import { withContainer } from '#/testing/with-container';
import { showAlert, useAlertQueue } from '#/ui/kit/show-alert';

import { isLeavingAccount, leaveAccount } from './leave-account';

jest.mock('#/core/query/clear-user-data');

test('a way out that fails at every step still ends at the login, with nothing of the user left', async () => {
  const signOut = jest.fn().mockRejectedValue(new Error('locked'));
  const { client, container } = withContainer({
    signOutUseCase: { execute: signOut },
    sessionRepository: { getCurrentSession: () => null },
  });
  client.setQueryData(['me', 'profile'], { name: 'Ana' });
  useSessionStore.getState().setSession(true, 'Ana');
  useAccountsStore.getState().setActive({ kind: 'company', companyId: 'c1' }, null);
  usePostInteractionsStore.getState().setLike('post', true);
  useModerationStore.getState().setMuted('c2', true);
  showAlert({ title: 'Cancel the visit?' });
  showAlert({ title: 'The account will be deleted', outlivesSignOut: true });
  jest.mocked(clearUserData).mockRejectedValue(new Error('disk full'));

  let leftBehind: unknown;
  let hidden: unknown;
  useSessionStore.subscribe(() => {
    const alerts = useAlertQueue.getState().map(({ title }) => title);
    const { mutedCompanyIds } = useModerationStore.getState();
    const { byPostId } = usePostInteractionsStore.getState();
    leftBehind = [client.getQueryCache().getAll(), useAccountsStore.getState().active, alerts];
    hidden = { mutedCompanyIds, byPostId };
  });
  const first = leaveAccount(container, client);
  const second = leaveAccount(container, client);
  expect(isLeavingAccount()).toBe(true);
  await expect(Promise.all([first, second])).rejects.toThrow('locked');

  expect(signOut).toHaveBeenCalledTimes(1);
  expect(leftBehind).toEqual([[], PERSONAL_ACCOUNT, ['The account will be deleted']]);
  expect(hidden).toEqual({ mutedCompanyIds: {}, byPostId: {} });
  expect(useSessionStore.getState()).toMatchObject({ hasSession: false, clientName: null });
  expect(isLeavingAccount()).toBe(false);
});

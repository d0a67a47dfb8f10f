import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import { TokenSignal } from '#/core/sessions/token-signal';
import { leaveAccount } from '#/features/shared/account/leave-account';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useSessionExpiry } from './use-session-expiry';

const current = { accessToken: 'current', refreshToken: 'refresh', clientName: 'Ana', phone: '' };
let session: typeof current | null;
const signOut = jest.fn(async () => {
  session = null;
});
const clientSessionRejected = new TokenSignal();
const { client, container, wrapper } = withContainer({
  clientSessionRejected,
  staffSessionRejected: new TokenSignal(),
  staffTokenRenewed: new TokenSignal(),
  sessionRepository: { getCurrentSession: () => session },
  staffSessionRepository: { getCurrentSession: () => null },
  signOutUseCase: { execute: signOut },
});

beforeEach(() => {
  signOut.mockClear();
  session = current;
  useSessionStore.getState().setSession(true, 'Ana');
  renderHook(useSessionExpiry, { wrapper });
});

test('only the rejection of the present session signs out, and says so', async () => {
  clientSessionRejected.notify('of an earlier session');
  expect(signOut).not.toHaveBeenCalled();

  clientSessionRejected.notify('current');
  clientSessionRejected.notify('current');
  await waitFor(() => expect(useAlertQueue.getState()).toHaveLength(1));
  expect(signOut).toHaveBeenCalledTimes(1);
  expect(useSessionStore.getState().hasSession).toBe(false);
});

test('a rejection while the user signs out is part of that', async () => {
  useAlertQueue.setState([], true);
  const leaving = leaveAccount(container, client);
  clientSessionRejected.notify('current');
  await act(() => leaving);
  expect(signOut).toHaveBeenCalledTimes(1);
  expect(useAlertQueue.getState()).toEqual([]);
});

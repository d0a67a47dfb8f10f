import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { Container } from '#/container/create-container';
import { SessionRejectedSignal } from '#/core/sessions/session-rejected-signal';
import { useSessionStore } from '#/core/sessions/session-store';
import { leaveAccount } from '#/features/account/leave-account';
import { useAlertQueue } from '#/ui/kit/show-alert';

import { useSessionExpiry } from './use-session-expiry';

let mockSession: { accessToken: string } | null;
const mockSignOut = jest.fn(async () => {
  mockSession = null;
});
const mockContainer = {
  clientSessionRejected: new SessionRejectedSignal(),
  staffSessionRejected: new SessionRejectedSignal(),
  sessionRepository: { getCurrentSession: () => mockSession },
  staffSessionRepository: { getCurrentSession: () => null },
  signOutUseCase: { execute: mockSignOut },
};
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

const queryClient = new QueryClient();
const { clientSessionRejected } = mockContainer;

beforeEach(() => {
  mockSignOut.mockClear();
  mockSession = { accessToken: 'current' };
  useSessionStore.getState().setSession(true, 'Ana');
  renderHook(useSessionExpiry, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
});

test('only the rejection of the present session signs out, and says so', async () => {
  clientSessionRejected.notify('of an earlier session');
  expect(mockSignOut).not.toHaveBeenCalled();

  clientSessionRejected.notify('current');
  clientSessionRejected.notify('current');
  await waitFor(() => expect(useAlertQueue.getState()).toHaveLength(1));
  expect(mockSignOut).toHaveBeenCalledTimes(1);
  expect(useSessionStore.getState().hasSession).toBe(false);
});

test('a rejection while the user signs out is part of that', async () => {
  useAlertQueue.setState([], true);
  const signOut = leaveAccount(mockContainer as unknown as Container, queryClient);
  clientSessionRejected.notify('current');
  await act(() => signOut);
  expect(mockSignOut).toHaveBeenCalledTimes(1);
  expect(useAlertQueue.getState()).toEqual([]);
});

import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAccountsStore } from '#/modules/accounts';
import { withContainer } from '#/testing/with-container';

import { usePushNotifications } from './use-push-notifications';

const mockRouter = { push: jest.fn() };
let mockSegments = ['(app)', '(tabs)'];
jest.mock('expo-router', () => ({ useRouter: () => mockRouter, useSegments: () => mockSegments }));

const register = jest.fn(async () => 'registered' as const);
const { wrapper } = withContainer({ registerPushDeviceUseCase: { execute: register } });

let mockTellToken: (token: string) => void;
jest.mock('#/platform/push-notifications', () => ({
  pushPlatform: {
    showWhileInFront: () => {},
    lastTap: () => ({ id: '1', data: { url: '/cobros' } }),
    onTap: () => () => {},
    onDeviceTokenChange: (listener: typeof mockTellToken) => {
      mockTellToken = listener;
      return () => {};
    },
  },
}));

test('the notice that started the app opens once, after company mode has', async () => {
  const companySession = {
    companyId: 'c1',
    permissions: [],
    employeeId: null,
    fullService: true,
    squadEmployeeIds: [],
    timeZone: null,
    disabledModules: [],
  };
  useAccountsStore.getState().setActive({ kind: 'company', companyId: 'c1' }, companySession);
  const { rerender } = renderHook(usePushNotifications, { initialProps: true, wrapper });
  expect(mockRouter.push).not.toHaveBeenCalled();

  mockSegments = ['(app)', '(empresa)', '(hoy)', 'hoy'];
  rerender(true);
  rerender(false);
  rerender(true);
  await waitFor(() => expect(mockRouter.push.mock.calls).toEqual([['/cobros', { withAnchor: true }]]));
});

test('a new device token is registered without asking for permission again', () => {
  renderHook(usePushNotifications, { initialProps: true, wrapper });
  register.mockClear();
  act(() => ['first', 'first', 'second'].forEach(mockTellToken));
  expect(register.mock.calls).toEqual([[{ askPermission: false }]]);
});

import { act, renderHook } from '@testing-library/react-native';
import * as Updates from 'expo-updates';
import { AppState, type AppStateStatus } from 'react-native';

import { useOtaUpdates } from './use-ota-updates';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true })),
  fetchUpdateAsync: jest.fn(async () => ({ isNew: true })),
  reloadAsync: jest.fn(async () => {}),
}));

test('an update restarts the app only when people were away for long', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(useOtaUpdates);
  const becomes = listen.mock.calls[0]![1] as (state: AppStateStatus) => void;
  const returnAfter = (minutes: number) =>
    act(async () => {
      becomes('inactive');
      jest.setSystemTime(Date.now() + (minutes * 60_000) / 2);
      becomes('background');
      jest.setSystemTime(Date.now() + (minutes * 60_000) / 2);
      becomes('active');
    });

  for (const minutes of [30, 1, 9]) await returnAfter(minutes);
  expect(Updates.fetchUpdateAsync).toHaveBeenCalledTimes(3);
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
  await returnAfter(10);
  expect(Updates.reloadAsync).toHaveBeenCalledTimes(1);
});

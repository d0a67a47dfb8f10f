import { act, renderHook } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { useNow } from './use-now';

test('whoever comes back to the app in the morning sees the new day at once', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 20) });
  const { result } = renderHook(useNow);
  const [, changeState] = jest.mocked(AppState.addEventListener).mock.calls.at(-1)!;
  changeState('background');
  jest.setSystemTime(new Date(2026, 2, 2, 8));
  act(() => changeState('active'));
  expect(result.current.getDate()).toBe(2);
});

test('what has been there for a while counts from the same minute as what is drawn later', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 14, 29, 30) });
  const first = renderHook(useNow);
  act(() => jest.advanceTimersByTime(35_000));
  const later = renderHook(useNow);
  for (const { result } of [first, later]) expect(result.current.getMinutes()).toBe(30);
});

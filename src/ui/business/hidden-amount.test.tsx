import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { HiddenAmount } from './hidden-amount';

test('a hidden amount shows for 20 seconds after the latest tap', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<HiddenAmount text="$ 80" />);
  await act(async () => {});
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
  expect(screen.queryByText('$ 80')).toBeNull();

  fireEvent.press(screen.getByRole('button'));
  pass(15);
  fireEvent.press(screen.getByRole('button'));
  pass(19);
  expect(screen.getByText('$ 80')).toBeTruthy();
  pass(1);
  expect(screen.queryByText('$ 80')).toBeNull();

  // Timers stand still while the app is away.
  fireEvent.press(screen.getByRole('button'));
  jest.setSystemTime(Date.now() + 20_000);
  const [, changeTo] = listen.mock.lastCall!;
  act(() => ['background', 'active'].forEach((state) => changeTo(state as AppStateStatus)));
  expect(screen.queryByText('$ 80')).toBeNull();
});

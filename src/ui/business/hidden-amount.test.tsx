import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { HiddenAmount } from './hidden-amount';

test('a hidden amount shows for 20 seconds after the latest tap', async () => {
  jest.useFakeTimers();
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
});

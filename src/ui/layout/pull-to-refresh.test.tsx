import { act, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { PULL_TO_REFRESH_MAX_MS, PullToRefresh } from './pull-to-refresh';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const control = () => screen.UNSAFE_getByType(RefreshControl);
const pull = () =>
  act(async () => {
    control().props.onRefresh();
  });

test('the spinner ends after its time, the next refresh waits for the end of the work', async () => {
  let finish = () => {};
  const onRefresh = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  render(<PullToRefresh onRefresh={onRefresh} />);

  await pull();
  expect(control().props.refreshing).toBe(true);
  act(() => jest.advanceTimersByTime(PULL_TO_REFRESH_MAX_MS));
  expect(control().props.refreshing).toBe(false);

  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(1);
  await act(async () => finish());
  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(2);
  expect(control().props.refreshing).toBe(true);
});

test.each([
  [
    'thrown',
    () => {
      throw new Error('offline');
    },
  ],
  ['rejected', () => Promise.reject(new Error('offline'))],
])('a failure that is %s ends the refresh', async (_, fail) => {
  const onRefresh = jest.fn(fail);
  render(<PullToRefresh onRefresh={onRefresh} />);
  await pull();
  expect(control().props.refreshing).toBe(false);
  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(2);
});

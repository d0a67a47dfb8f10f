import { act, renderHook } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';

import { useAccountDeletionGate } from './use-account-deletion-gate';

const read = jest.fn();
const { client, wrapper } = withContainer({ getAccountDeletionStatusUseCase: { execute: read } });

beforeEach(() => {
  jest.useFakeTimers();
  read.mockReset();
});
afterEach(() => {
  client.clear();
  jest.useRealTimers();
});

async function openGate() {
  const gate = renderHook((enabled: boolean) => useAccountDeletionGate(enabled).pending, {
    wrapper,
    initialProps: true,
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  return gate;
}

test('a read that the app broke off is made again, and the next person is asked about anew', async () => {
  read.mockRejectedValueOnce(new DOMException('', 'AbortError')).mockResolvedValue({ pending: true });
  const { result, rerender } = await openGate();
  expect(result.current).toBe(true);

  client.clear();
  rerender(false);
  expect(result.current).toBe(false);
  read.mockResolvedValue({ pending: false });
  rerender(true);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toBe(false);
  expect(read).toHaveBeenCalledTimes(3);
});

test('a failure lets the user through for the whole run', async () => {
  read.mockRejectedValue(new Error('offline'));
  await openGate();
  const { result } = await openGate();
  expect(result.current).toBe(false);
  expect(read).toHaveBeenCalledTimes(1);
});

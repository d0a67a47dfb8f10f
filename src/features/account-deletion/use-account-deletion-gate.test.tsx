import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';

import { useAccountDeletionGate } from './use-account-deletion-gate';

const mockRead = jest.fn();
jest.mock('#/container/use-container', () => ({
  useContainer: () => ({ getAccountDeletionStatusUseCase: { execute: mockRead } }),
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockRead.mockReset();
});
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
});

async function openGate() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const gate = renderHook((enabled: boolean) => useAccountDeletionGate(enabled).pending, {
    wrapper,
    initialProps: true,
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  return gate;
}

test('a read that the app broke off is made again, and the next person is asked about anew', async () => {
  mockRead.mockRejectedValueOnce(new DOMException('', 'AbortError')).mockResolvedValue({ pending: true });
  const { result, rerender } = await openGate();
  expect(result.current).toBe(true);

  queryClient.clear();
  rerender(false);
  expect(result.current).toBe(false);
  mockRead.mockResolvedValue({ pending: false });
  rerender(true);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(result.current).toBe(false);
  expect(mockRead).toHaveBeenCalledTimes(3);
});

test('a failure lets the user through for the whole run', async () => {
  mockRead.mockRejectedValue(new Error('offline'));
  await openGate();
  const { result } = await openGate();
  expect(result.current).toBe(false);
  expect(mockRead).toHaveBeenCalledTimes(1);
});

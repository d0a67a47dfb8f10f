import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';

import { useVisits } from './use-visits';
import { useTakeWaitlistOffer } from './use-waitlist';

const mockContainer = {
  getLocalVisitsUseCase: { execute: async () => [] },
  syncVisitsUseCase: { execute: jest.fn() },
  takeWaitlistOfferUseCase: { execute: async () => 'confirmed' },
};
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

afterEach(() => queryClient.clear());

test('an offer that was taken shows among the visits, even while they were being read for the first time', async () => {
  let endFirstSync = (_: unknown[]) => {};
  mockContainer.syncVisitsUseCase.execute
    .mockReturnValueOnce(new Promise((resolve) => (endFirstSync = resolve)))
    .mockResolvedValue([{ id: 'taken', status: 'confirmed', date: '9999-01-01', startTime: '10:00' }]);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => ({ visits: useVisits(), take: useTakeWaitlistOffer() }), { wrapper });
  await waitFor(() => expect(mockContainer.syncVisitsUseCase.execute).toHaveBeenCalled());

  expect(await act(() => result.current.take.mutateAsync('entry'))).toBe('confirmed');
  endFirstSync([]);
  await waitFor(() => expect(result.current.visits.upcoming).toMatchObject([{ id: 'taken' }]));
});

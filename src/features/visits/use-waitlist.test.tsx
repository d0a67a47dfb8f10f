/*
 * Tests that a taken waitlist offer turns up among the visits in two awkward cases: while the
 * first read of the visits is still under way, and when the answer to the write is lost. The real
 * hooks run over the app's shared query client; only the container's use cases are mocked.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { queryClient } from '#/core/query/query-client';

import { useVisits } from './use-visits';
import { useTakeWaitlistOffer } from './use-waitlist';

const mockContainer = {
  getLocalVisitsUseCase: { execute: async () => [] },
  syncVisitsUseCase: { execute: jest.fn() },
  takeWaitlistOfferUseCase: { execute: jest.fn() },
};
// Jest lifts this call above the imports and lets the factory refer to outer variables only when
// their names start with "mock".
jest.mock('#/container/use-container', () => ({ useContainer: () => mockContainer }));

afterEach(() => {
  // The client outlives a test, so cached visits would leak into the next one.
  queryClient.clear();
  jest.resetAllMocks();
});

/**
 * The far-off date keeps the visit among the upcoming ones whenever the test runs.
 */
const taken = { id: 'taken', status: 'confirmed', date: '9999-01-01', startTime: '10:00' };

test('an offer that was taken shows among the visits, even while they were being read for the first time', async () => {
  let endFirstSync = (_: unknown[]) => {};
  // The first sync hangs until the test ends it; later ones find the taken visit.
  mockContainer.syncVisitsUseCase.execute
    .mockReturnValueOnce(new Promise((resolve) => (endFirstSync = resolve)))
    .mockResolvedValue([taken]);
  mockContainer.takeWaitlistOfferUseCase.execute.mockResolvedValue('confirmed');
  const result = await openVisits();

  expect(await act(() => result.current.take.mutateAsync('entry'))).toBe('confirmed');
  // The late, empty answer of the first read must not wipe out the visit.
  endFirstSync([]);
  await waitFor(() => expect(result.current.visits.upcoming).toMatchObject([{ id: 'taken' }]));
});

test('an offer that was taken shows among the visits although the answer was lost', async () => {
  mockContainer.syncVisitsUseCase.execute.mockResolvedValueOnce([]).mockResolvedValue([taken]);
  mockContainer.takeWaitlistOfferUseCase.execute.mockRejectedValue(new Error('no answer'));
  const result = await openVisits();

  await act(() => expect(result.current.take.mutateAsync('entry')).rejects.toThrow('no answer'));
  await waitFor(() => expect(result.current.visits.upcoming).toMatchObject([{ id: 'taken' }]));
});

async function openVisits() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => ({ visits: useVisits(), take: useTakeWaitlistOffer() }), { wrapper });
  // Makes sure that the first sync has begun before an offer is taken.
  await waitFor(() => expect(mockContainer.syncVisitsUseCase.execute).toHaveBeenCalled());
  return result;
}

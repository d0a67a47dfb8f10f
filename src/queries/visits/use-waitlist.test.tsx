import { act, renderHook, waitFor } from '@testing-library/react-native';

import { withContainer } from '#/testing/with-container';

import { useVisits } from './use-visits';
import { useTakeWaitlistOffer } from './use-waitlist';

const container = {
  getLocalVisitsUseCase: { execute: async () => [] },
  syncVisitsUseCase: { execute: jest.fn() },
  takeWaitlistOfferUseCase: { execute: jest.fn() },
};

afterEach(() => {
  for (const useCase of [container.syncVisitsUseCase, container.takeWaitlistOfferUseCase]) {
    useCase.execute.mockReset();
  }
});

const taken = { id: 'taken', status: 'confirmed', date: '9999-01-01', startTime: '10:00' };

test('an offer that was taken shows among the visits, even while they were being read for the first time', async () => {
  let endFirstSync = (_: unknown[]) => {};
  container.syncVisitsUseCase.execute
    .mockReturnValueOnce(new Promise((resolve) => (endFirstSync = resolve)))
    .mockResolvedValue([taken]);
  container.takeWaitlistOfferUseCase.execute.mockResolvedValue('confirmed');
  const result = await openVisits();

  expect(await act(() => result.current.take.mutateAsync('entry'))).toBe('confirmed');
  endFirstSync([]);
  await waitFor(() => expect(result.current.visits.upcoming).toMatchObject([{ id: 'taken' }]));
});

test('an offer that was taken shows among the visits although the answer was lost', async () => {
  container.syncVisitsUseCase.execute.mockResolvedValueOnce([]).mockResolvedValue([taken]);
  container.takeWaitlistOfferUseCase.execute.mockRejectedValue(new Error('no answer'));
  const result = await openVisits();

  await act(() => expect(result.current.take.mutateAsync('entry')).rejects.toThrow('no answer'));
  await waitFor(() => expect(result.current.visits.upcoming).toMatchObject([{ id: 'taken' }]));
});

async function openVisits() {
  const { wrapper } = withContainer(container);
  const { result } = renderHook(() => ({ visits: useVisits(), take: useTakeWaitlistOffer() }), { wrapper });
  await waitFor(() => expect(container.syncVisitsUseCase.execute).toHaveBeenCalled());
  return result;
}

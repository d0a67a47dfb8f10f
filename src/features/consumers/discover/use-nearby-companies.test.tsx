import { renderHook, waitFor } from '@testing-library/react-native';

import type { GeoCell } from '#/modules/feed';
import { withContainer } from '#/testing/with-container';

import { useNearbyCompanies } from './use-nearby-companies';

test('a refresh asks for no companies as long as nobody knows where', async () => {
  const execute = jest.fn().mockResolvedValue([]);
  const { wrapper } = withContainer({
    getNearbyCompaniesUseCase: { execute },
    getNearbyRadiusUseCase: { execute: () => Promise.resolve(30) },
  });
  const { result, rerender } = renderHook(({ cell }: { cell: GeoCell | null }) => useNearbyCompanies(cell), {
    wrapper,
    initialProps: { cell: null },
  });
  await result.current.refetch();
  expect(execute).not.toHaveBeenCalled();

  const cell = { lat: 92, lon: -1482 };
  rerender({ cell });
  await waitFor(() => expect(result.current.data).toEqual([]));
  await result.current.refetch();
  expect(execute.mock.calls).toEqual([
    [cell, 30],
    [cell, 30],
  ]);
});

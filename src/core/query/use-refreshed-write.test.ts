import { renderHook } from '@testing-library/react-native';

import { bumpLocalDataGeneration } from '#/core/data-generation';
import { withContainer } from '#/testing/with-container';

import { useRefreshedWrite } from './use-refreshed-write';

test.each([
  ['is told', async () => {}, 'cancelled'],
  ['whose person leaves during the refresh is not', async () => bumpLocalDataGeneration(), 'PersonLeftError'],
])('a write that was done %s', async (_, refresh, told) => {
  const write = { send: async () => 'cancelled', refresh };
  const { result } = renderHook(() => useRefreshedWrite(write), withContainer({}));
  const outcome = result.current.mutateAsync(undefined);
  expect(await outcome.catch((error: Error) => error.name)).toBe(told);
});

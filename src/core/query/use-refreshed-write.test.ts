import { hashKey } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';

import { bumpLocalDataGeneration } from '#/core/data-generation';
import { withContainer } from '#/testing/with-container';

import { queryPersister } from './query-persister';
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

test.each([
  ['has the saved result there', {}, 'saved'],
  ['finds no second copy of what the database holds as rows', { persist: false }, undefined],
])('the next start %s', async (_, meta, stored) => {
  const resultKey = ['settings', stored];
  const { client, wrapper } = withContainer({});
  await client.prefetchQuery({ queryKey: resultKey, queryFn: () => 'former', meta });
  const write = { send: async () => 'saved', resultKey };
  const { result } = renderHook(() => useRefreshedWrite(write), { wrapper });
  await result.current.mutateAsync(undefined);
  expect(await queryPersister().retrieveQuery(hashKey(resultKey))).toBe(stored);
});

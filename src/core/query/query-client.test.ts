import { MutationObserver, onlineManager, QueryObserver } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { bumpLocalDataGeneration, PersonLeftError } from '#/core/data-generation';
import { localDatabase } from '#/core/database/local-database';
import { buildId } from '#/platform/build-id';
import { engineOf } from '#/platform/database.node';

import { feedFirstPagePersister } from './feed-first-pages';
import { forgetUnshown } from './forget-unshown';
import { queryClient } from './query-client';

const storedKeys = () =>
  engineOf('quorvane.db')
    .all('SELECT key FROM query_cache')
    .map((row) => row.key);
/** Results are stored one after the other, after they were handed out. */
const waitUntilStored = (keys: string[]) => waitFor(() => expect(storedKeys()).toEqual(keys));
const store = (key: string, buster: string, dataUpdatedAt: number) =>
  engineOf('quorvane.db').run('INSERT INTO query_cache VALUES (?, ?)', [
    `tanstack-query-["${key}"]`,
    JSON.stringify({
      buster,
      queryHash: `["${key}"]`,
      queryKey: [key],
      state: { data: 'stored', dataUpdatedAt },
    }),
  ]);

beforeAll(localDatabase);
afterEach(() => {
  queryClient.clear();
  engineOf('quorvane.db').exec('DELETE FROM query_cache');
});

// First: it is the first stored result of a run that has the others tidied up.
test('what another build or another week stored is not shown, and deleted even if nobody asks for it', async () => {
  store('profile', 'earlier', Date.now());
  store('company', 'earlier', Date.now());
  store('times', buildId, Date.now() - 8 * 24 * 60 * 60 * 1000);
  store('prices', buildId, Date.now());
  expect(await queryClient.fetchQuery({ queryKey: ['profile'], queryFn: async () => 'new' })).toBe('new');
  await waitUntilStored(['tanstack-query-["prices"]', 'tanstack-query-["profile"]']);
});

test('a result is there again after a restart without a network, unless it is marked not to persist', async () => {
  await queryClient.fetchQuery({ queryKey: ['gate'], queryFn: async () => 'open', meta: { persist: false } });
  await queryClient.fetchQuery({ queryKey: ['profile'], queryFn: async () => 'Ana' });
  await waitUntilStored(['tanstack-query-["profile"]']);
  queryClient.clear();

  const offline = { queryFn: () => Promise.reject(new Error('offline')), retry: false };
  expect(await queryClient.fetchQuery({ queryKey: ['profile'], ...offline })).toBe('Ana');
  await expect(queryClient.fetchQuery({ queryKey: ['gate'], ...offline })).rejects.toThrow('offline');
});

test.each([
  ['just before the app ended', -1000],
  ['while the clock was ahead', 60 * 60 * 1000],
])('what was stored %s is shown, and read again', async (_, ahead) => {
  store('profile', buildId, Date.now() + ahead);
  const shown: unknown[] = [];
  const profile = new QueryObserver(queryClient, { queryKey: ['profile'], queryFn: async () => 'new' });
  const close = profile.subscribe(({ data }) => data !== shown.at(-1) && shown.push(data));
  await waitFor(() => expect(shown).toEqual(['stored', 'new'])).finally(close);
});

test('what a screen may have failed on is forgotten, in memory and on the device', async () => {
  const read = (key: string) => ({ queryKey: [key], queryFn: async () => key });
  const close = new QueryObserver(queryClient, read('shown')).subscribe(() => {});
  await queryClient.fetchQuery(read('failed'));
  await queryClient.fetchInfiniteQuery({
    queryKey: ['feed'],
    queryFn: async () => 'posts',
    initialPageParam: null,
    getNextPageParam: () => null,
    persister: feedFirstPagePersister,
  });
  await waitFor(() => expect(storedKeys()).toHaveLength(3));
  forgetUnshown(queryClient);
  await waitUntilStored(['tanstack-query-["shown"]']);
  expect(queryClient.getQueryCache().getAll()).toHaveLength(1);
  close();
});

test('what was asked for before a wipe is not stored after it', async () => {
  const wipeMeanwhile = async () => {
    bumpLocalDataGeneration();
    return 'the former user’s';
  };
  await queryClient.fetchQuery({ queryKey: ['profile'], queryFn: wipeMeanwhile });
  await queryClient.fetchInfiniteQuery({
    queryKey: ['feed'],
    queryFn: wipeMeanwhile,
    initialPageParam: null,
    getNextPageParam: () => null,
    persister: feedFirstPagePersister,
  });
  await queryClient.fetchQuery({ queryKey: ['next'], queryFn: async () => 'the next user’s' });
  await waitUntilStored(['tanstack-query-["next"]']);
});

test('what is shown is read again when people return to the app', async () => {
  const [, changeState] = jest.mocked(AppState.addEventListener).mock.calls[0]!;
  queryClient.mount();
  const read = jest.fn(async () => 'visits');
  const stopShowing = new QueryObserver(queryClient, {
    queryKey: ['visits'],
    queryFn: read,
    staleTime: 0,
    meta: { persist: false },
  }).subscribe(() => {});
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  changeState('background');
  expect(read).toHaveBeenCalledTimes(1);
  changeState('active');
  await waitFor(() => expect(read).toHaveBeenCalledTimes(2));
  stopShowing();
  queryClient.unmount();
});

test('nobody is told of a change that failed because its person has left', async () => {
  const told: string[] = [];
  const change = (name: string, failure: Error) =>
    new MutationObserver(queryClient, {
      mutationFn: () => Promise.reject(failure),
      onError: () => void told.push(`${name}: callback`),
    })
      .mutate()
      .catch(() => told.push(`${name}: caller`));
  void change('left', new PersonLeftError());
  void change('left', new Error('could not join', { cause: new PersonLeftError() }));
  await change('offline', new Error('offline'));
  expect(told).toEqual(['offline: callback', 'offline: caller']);
});

test('what failed without a network is read again once there is one, and nothing else', async () => {
  queryClient.mount();
  onlineManager.setOnline(false);
  const read = jest.fn(async (key: string) => {
    if (key === 'posts' && !onlineManager.isOnline()) throw new Error('offline');
    return key;
  });
  const shown = ['posts', 'prices'].map((key) => {
    const observer = new QueryObserver(queryClient, {
      queryKey: [key],
      queryFn: () => read(key),
      retry: false,
    });
    return { observer, close: observer.subscribe(() => {}) };
  });
  await waitFor(() => expect(shown[0]!.observer.getCurrentResult().isError).toBe(true));
  onlineManager.setOnline(true);
  await waitFor(() => expect(shown[0]!.observer.getCurrentResult().data).toBe('posts'));
  expect(read.mock.calls).toEqual([['posts'], ['prices'], ['posts']]);
  for (const { close } of shown) close();
  queryClient.unmount();
});

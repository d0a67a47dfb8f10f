import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { z } from 'zod';

import { localDatabase } from '#/core/database/local-database';
import { SqliteRowStore } from '#/core/database/row-store';
import { HttpError } from '#/core/http/http-error';
import { PagedDeltaCollection } from '#/core/sync/paged-delta-collection';
import { rowSchema } from '#/core/sync/row-schema';

import { changeShown } from './change-shown';
import { queryClient } from './query-client';
import { readAhead } from './read-ahead';
import {
  type LocalFirstOptions,
  type LocalFirstResult,
  ReadsStoredOnly,
  useLocalFirst,
} from './use-local-first';

type Read = () => Promise<string[] | null>;

const gives = (list: string[] | null) => jest.fn<Promise<string[] | null>, []>().mockResolvedValue(list);
const fails = () => jest.fn<Promise<string[] | null>, []>().mockRejectedValue(new Error('offline'));

beforeAll(localDatabase);
beforeAll(() => {
  const { queries, ...others } = queryClient.getDefaultOptions();
  queryClient.setDefaultOptions({ ...others, queries: { ...queries, retryDelay: 0 } });
});
afterEach(() => queryClient.clear());

test.each<[string, Read, Read, LocalFirstOptions<string[]>, string[]]>([
  ['stored rows, then the synced ones', gives(['old']), gives(['new']), {}, ['spinner', 'old', 'new']],
  ['stored rows without a network', gives(['old']), fails(), {}, ['spinner', 'old', 'old, offline']],
  ['nothing stored and no network', gives(null), fails(), {}, ['spinner', 'needs network']],
  ['an empty store and no network', gives([]), fails(), {}, ['spinner', 'needs network']],
  ['an empty store and an empty server', gives([]), gives([]), {}, ['spinner', 'nothing']],
  [
    'an empty list that counts',
    gives([]),
    fails(),
    { isEmpty: () => false },
    ['spinner', 'nothing', 'nothing, offline'],
  ],
  [
    'an empty list that was synced before',
    gives([]),
    fails(),
    { syncedAt: async () => 't1' },
    ['spinner', 'nothing', 'nothing, offline'],
  ],
  [
    'an empty list that never was',
    gives([]),
    fails(),
    { syncedAt: async () => null },
    ['spinner', 'needs network'],
  ],
  ['a sync without a result', gives(['old']), gives(null), {}, ['spinner', 'old']],
  ['a store that fails', fails(), gives(['new']), {}, ['spinner', 'new']],
  ['a read that is not enabled', gives(['old']), gives(['new']), { enabled: false }, ['spinner']],
])('%s', async (_, readLocal, sync, options, expected) => {
  const { drawn } = show(readLocal, sync, options);
  await waitFor(() => expect([queryClient.isFetching(), drawn]).toEqual([0, expected]));
});

test('what the person may no longer read is asked for once, and what is stored of it goes', async () => {
  let refuse = () => {};
  const refused = jest.fn(
    () => new Promise<never>((_, fail) => (refuse = () => fail(new HttpError(403, null, 'refused')))),
  );
  const { result, drawn } = show(gives(['old']), refused);
  const expectDrawn = (...seen: string[]) => waitFor(() => expect(drawn).toEqual(seen));
  await waitFor(() => expect([refused.mock.calls.length, drawn]).toEqual([1, ['spinner', 'old']]));
  refuse();
  await expectDrawn('spinner', 'old', 'needs network');
  expect(refused).toHaveBeenCalledTimes(1);
  void result.current.refetch();
  await expectDrawn('spinner', 'old', 'needs network', 'spinner');
  refuse();
  await expectDrawn('spinner', 'old', 'needs network', 'spinner', 'needs network');
});

test('a refusal holds until the server answers otherwise, and nobody sees what they may not ask for', async () => {
  const sync = gives(['new']);
  const { result, drawn } = show(gives(['old']), sync);
  await waitFor(() => expect(drawn.at(-1)).toBe('new'));
  expect(show(gives(['old']), sync, { enabled: false }).drawn).toEqual(['spinner']);

  for (const error of [new HttpError(403, null, 'refused'), new TypeError('offline')]) {
    sync.mockRejectedValue(error);
    await result.current.refetch();
    await waitFor(() => expect([queryClient.isFetching(), drawn.at(-1)]).toEqual([0, 'needs network']));
  }
  sync.mockResolvedValue(['again']);
  await result.current.refetch();
  await waitFor(() => expect(drawn.slice(3)).toEqual(['needs network', 'again']));
});

test('the sync waits for the local read, is repeated by one lasting function, and neither is stored again', async () => {
  let endRead = (_: string[]) => {};
  const readLocal = jest.fn(() => new Promise<string[]>((resolve) => (endRead = resolve)));
  const sync = fails();
  const { result } = show(readLocal, sync);
  const { refetch } = result.current;
  await waitFor(() => expect(readLocal).toHaveBeenCalled());
  expect(sync).not.toHaveBeenCalled();

  endRead([]);
  await waitFor(() => expect(result.current.isError).toBe(true));

  let answer = (_: string[]) => {};
  sync.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  void refetch();
  // Nobody knows more than before until it has answered.
  await waitFor(() => expect(result.current).toMatchObject({ isPending: true, isSyncFailed: true }));
  answer(['new']);
  await waitFor(() => expect(result.current.data).toEqual(['new']));
  expect(result.current).toMatchObject({ isPending: false, isError: false, isSyncFailed: false });
  expect(result.current.refetch).toBe(refetch);
  expect(readLocal).toHaveBeenCalledTimes(1);
  const metas = queryClient
    .getQueryCache()
    .getAll()
    .map((query) => query.meta);
  expect(metas).toEqual([{ persist: false }, { persist: false }]);
});

test('a first sync that may have read the server too early is given up for a new one', async () => {
  const answers: ((rows: string[]) => void)[] = [];
  const { result, drawn } = show(gives([]), () => new Promise((resolve) => answers.push(resolve)));
  await waitFor(() => expect(answers).toHaveLength(1));
  void result.current.refetch();
  await waitFor(() => expect(answers).toHaveLength(2));
  answers[1]?.(['new']);
  answers[0]?.(['old']);
  await waitFor(() => expect(drawn).toEqual(['spinner', 'new']));
});

test('a screen that opens on older data knows when its own sync has settled', async () => {
  const first = show(gives(['old']), gives(['old']));
  await waitFor(() => expect(first.result.current.isSyncSettled).toBe(true));

  let answer = (_: string[]) => {};
  const { result } = show(gives(['old']), () => new Promise((resolve) => (answer = resolve)));
  expect(result.current).toMatchObject({ data: ['old'], isSyncSettled: false });
  answer(['old']);
  await waitFor(() => expect(result.current.isSyncSettled).toBe(true));
});

test('what was read ahead shows at once, and stays the same object when the server confirms it', async () => {
  const readFor = (rows: string[] | null) => readAhead(queryClient, ['visits'], async () => rows);
  await readFor(null);
  await readFor(['old']);

  const readLocal = gives(['old']);
  const { result, drawn } = show(readLocal, async () => ['old']);
  const { data } = result.current;
  await waitFor(() => expect(result.current.isSyncSettled).toBe(true));
  expect(drawn).toEqual(['old']);
  expect(result.current.data).toBe(data);
  expect(readLocal).not.toHaveBeenCalled();
});

test('what was refused stays out of sight, though it is read ahead once more', async () => {
  const refused = gives([]).mockRejectedValue(new HttpError(403, null, 'refused'));
  const { drawn, unmount } = show(gives(['old']), refused);
  await waitFor(() => expect(drawn.at(-1)).toBe('needs network'));
  unmount();

  await readAhead(queryClient, ['visits'], gives(['old']));
  const again = show(gives(['old']), fails());
  await waitFor(() => expect(again.drawn).toEqual(['spinner', 'needs network']));
});

test('a screen that may be opened next has its rows read, and asks no server before it is', async () => {
  const sync = gives(['new']);
  const ahead = show(gives(['old']), sync, {}, true);
  await waitFor(() => expect(ahead.drawn).toEqual(['spinner', 'old']));
  expect([queryClient.isFetching(), sync.mock.calls.length]).toEqual([0, 0]);

  const { drawn } = show(gives(['unread']), sync);
  await waitFor(() => expect(drawn).toEqual(['old', 'new']));
});

test('rows that others have synced show at once, but not over a change by hand', async () => {
  const fetchPage = jest.fn();
  const server = (changed: string[]) =>
    fetchPage.mockResolvedValueOnce({ changed, removedIds: [], syncedAt: `t${fetchPage.mock.calls.length}` });
  const schema = rowSchema(z.string(), (row) => row.slice(0, 1));
  const visits = new PagedDeltaCollection(new SqliteRowStore(), 'visits', schema, fetchPage);
  const readLocal = jest.fn(() => visits.readLocal());
  const sync = jest.fn(() => visits.sync());

  server(['1 new']);
  const { result, drawn } = show(readLocal, sync);
  await waitFor(() => expect(drawn).toEqual(['spinner', '1 new']));
  server(['1 confirmed', '2 new']);
  await visits.sync();
  await waitFor(() => expect(drawn.at(-1)).toBe('1 confirmed,2 new'));
  // Its own sync needed no second read.
  expect([readLocal.mock.calls.length, sync.mock.calls.length]).toEqual([2, 1]);

  await changeShown<string>(queryClient, ['visits'], (row) => row.replace('new', 'cancelled'));
  server(['3 new']);
  await visits.sync();
  await waitFor(() => expect([readLocal.mock.calls.length, queryClient.isFetching()]).toEqual([3, 0]));
  expect(drawn.at(-1)).toBe('1 confirmed,2 cancelled');

  server(['2 cancelled']);
  await result.current.refetch();
  await waitFor(() => expect(drawn.at(-1)).toBe('1 confirmed,2 cancelled,3 new'));
});

/** Draws a list; `drawn` takes each different thing that it shows. */
function show(readLocal: Read, sync: Read, options?: LocalFirstOptions<string[]>, isAhead = false) {
  const drawn: string[] = [];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queryClient}>
      <ReadsStoredOnly value={isAhead}>{children}</ReadsStoredOnly>
    </QueryClientProvider>
  );
  const { result, unmount } = renderHook(
    () => {
      const list = useLocalFirst(['visits'], readLocal, sync, options);
      if (drawn.at(-1) !== seen(list)) drawn.push(seen(list));
      return list;
    },
    { wrapper },
  );
  return { result, drawn, unmount };
}

function seen({ data, isPending, isError, isSyncFailed }: LocalFirstResult<string[]>): string {
  if (isPending) return 'spinner';
  if (isError) return 'needs network';
  return `${data?.join() || 'nothing'}${isSyncFailed ? ', offline' : ''}`;
}

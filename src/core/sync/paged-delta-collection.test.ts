import { z } from 'zod';

import { SqliteRowStore } from '#/core/database/row-store';
import { bumpLocalDataGeneration } from '#/core/data-generation';
import { engineOf } from '#/platform/database.node';

import { PagedDeltaCollection } from './paged-delta-collection';
import { rowSchema } from './row-schema';

const store = new SqliteRowStore();
const fetchPage = jest.fn<Promise<unknown>, [since: string | null, cursor: string | null]>();
/** Rows are texts that begin with their id: "1 old". */
const schema = rowSchema(z.string().regex(/^. (old|new|row|back)$/), (row) => row.slice(0, 1));
const open = () => new PagedDeltaCollection(store, 'clients', schema, fetchPage);
const answer = (
  changed: string[],
  removedIds: string[],
  syncedAt: string,
  nextCursor: string | null = null,
) => fetchPage.mockResolvedValueOnce({ changed, removedIds, syncedAt, nextCursor });

beforeEach(async () => {
  fetchPage.mockReset();
  await store.clear('clients');
});

test('later pages win, a first sync drops what no page named, a later one keeps it', async () => {
  await store.put('clients', [['0', '"0 left over"']]);
  const clients = open();
  answer(['1 old', '2 old', '3 old'], [], 't1', 'p2');
  answer(['4 old'], ['3'], 't1', '');
  expect(await clients.sync()).toEqual(['1 old', '2 old', '4 old']);
  expect(fetchPage.mock.calls).toEqual([
    [null, null],
    [null, 'p2'],
  ]);

  answer(['1 new', '5 new'], ['2', '4'], 't2', 'p2');
  answer(['2 back'], ['5'], 't3');
  expect((await clients.sync()).sort()).toEqual(['1 new', '2 back']);
  expect(fetchPage).toHaveBeenLastCalledWith('t1', 'p2');

  for (const collection of [clients, open()]) {
    expect((await collection.readLocal()).sort()).toEqual(['1 new', '2 back']);
    expect(await collection.lastSyncedAt()).toBe('t3');
  }

  // Whoever signs in next finds none of them.
  await store.clear('clients');
  bumpLocalDataGeneration();
  expect(await clients.readLocal()).toEqual([]);
});

test('a cursor may close on the 200th page, not later', async () => {
  const clients = open();
  fetchPage.mockImplementation(async () => {
    const nextCursor = fetchPage.mock.calls.length === 200 ? null : 'more';
    return { changed: ['1 row'], removedIds: [], syncedAt: 't1', nextCursor };
  });
  expect(await clients.sync()).toEqual(['1 row']);
  await expect(clients.sync()).rejects.toThrow('clients: el delta no cerró su cursor');
  expect(fetchPage).toHaveBeenCalledTimes(400);
});

test.each([
  ['wiped', async () => store.clear('clients').then(bumpLocalDataGeneration)],
  ['cleared', () => store.clear('clients')],
])('rows that were %s during a sync do not come back, and the next sync asks for all', async (_, remove) => {
  const clients = open();
  answer(['1 old', '2 old'], [], 't1');
  await clients.sync();
  fetchPage.mockImplementationOnce(async () => {
    await remove();
    // Reading now must not make the running sync pass for a new one.
    await clients.readLocal();
    return { changed: ['1 new'], removedIds: [], syncedAt: 't2', nextCursor: null };
  });
  await expect(clients.sync()).rejects.toThrow('clients: se borraron los datos durante la sincronización');
  expect(await clients.readLocal()).toEqual([]);

  answer(['2 old'], [], 't3');
  expect(await clients.sync()).toEqual(['2 old']);
  expect(fetchPage).toHaveBeenLastCalledWith(null, null);
});

test('damaged rows give way to what the server has', async () => {
  await store.apply(
    'clients',
    [
      ['1', '"1 o'],
      ['2', '"2 old"'],
    ],
    [],
    't1',
  );
  await expect(open().readLocal()).rejects.toThrow('JSON');
  answer(['1 new'], [], 't2');
  await open().sync();
  expect(await open().readLocal()).toEqual(['1 new']);
});

test('the rows in memory never claim what could not be stored', async () => {
  const clients = open();
  answer(['1 old'], [], 't1');
  await clients.sync();
  const engine = engineOf('quorvane.db');
  engine.exec("CREATE TRIGGER full BEFORE INSERT ON rows BEGIN SELECT RAISE(ABORT, 'disk full'); END");
  answer(['1 new'], [], 't2');
  expect(await clients.sync()).toEqual(['1 new']);
  engine.exec('DROP TRIGGER full');
  expect([await clients.readLocal(), await clients.lastSyncedAt()]).toEqual([['1 old'], 't1']);
});

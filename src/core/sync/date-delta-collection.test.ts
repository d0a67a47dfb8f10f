import { z } from 'zod';

import { onRowsChanged } from '#/core/database/row-changes';
import { SqliteRowStore } from '#/core/database/row-store';

import { engineOf } from '#/platform/database.node';

import { DateDeltaCollection } from './date-delta-collection';
import type { DateRange } from './date-range';
import { rowSchema } from './row-schema';

type Booking = { id: string; date: string };
const booking = (id: string, date: string): Booking => ({ id, date });

const store = new SqliteRowStore();
const fetchPage = jest.fn<Promise<unknown>, [DateRange, string | null, string | null]>();
const open = () =>
  new DateDeltaCollection<Booking>(
    store,
    'agenda',
    rowSchema(z.object({ id: z.string(), date: z.string() }), ({ id }) => id),
    (row) => row.date,
    fetchPage,
  );
const answer = (changed: Booking[], removedIds: string[], syncedAt: string) =>
  fetchPage.mockResolvedValueOnce({ changed, removedIds, syncedAt, nextCursor: null });
const ids = (rows: Booking[] | null) => rows?.map(({ id }) => id).sort();

const winter = { from: '2026-01-01', to: '2026-03-31' };
const spring = { from: '2026-02-01', to: '2026-04-30' };
const summer = { from: '2026-07-01', to: '2026-07-31' };

beforeEach(async () => {
  fetchPage.mockReset();
  await store.clear('agenda');
});

test('a moving window asks for changes and new days, and holds its own dates only', async () => {
  const agenda = open();
  answer(
    [booking('jan', '2026-01-10'), booking('feb', '2026-02-10'), booking('mar', '2026-03-10')],
    [],
    't1',
  );
  await agenda.sync(winter);

  answer([booking('feb', '2026-05-01'), booking('apr', '2026-04-10')], ['cancelled'], 't2');
  const newDays = [
    booking('apr', '2026-04-20'),
    booking('cancelled', '2026-04-21'),
    booking('apr2', '2026-04-22'),
  ];
  answer(newDays, [], 't3');
  const rows = await agenda.sync(spring);
  expect(fetchPage.mock.calls).toEqual([
    [winter, null, null],
    [spring, 't1', null],
    [{ from: '2026-04-01', to: '2026-04-30' }, null, null],
  ]);
  expect(ids(rows)).toEqual(['apr', 'apr2', 'mar']);
  expect(rows).toContainEqual(booking('apr', '2026-04-10'));
  for (const collection of [agenda, open()]) {
    expect(ids(await collection.read(spring))).toEqual(['apr', 'apr2', 'mar']);
    expect(ids(await collection.read({ from: '2026-03-10', to: '2026-04-10' }))).toEqual(['apr', 'mar']);
    expect(await collection.read({ from: '2026-02-10', to: '2026-02-10' })).toEqual([]);
    expect(await collection.read({ from: '2026-01-31', to: '2026-02-10' })).toBeNull();
    expect(await collection.held()).toEqual({ syncedAt: 't2', range: spring });
  }

  answer([booking('jul', '2026-07-10')], [], 't4');
  await agenda.sync(summer);
  expect(fetchPage).toHaveBeenLastCalledWith(summer, null, null);
  expect(ids(await open().read(summer))).toEqual(['jul']);
});

test('what the device has no room for is shown all the same, until it can be stored', async () => {
  const agenda = open();
  answer([booking('feb', '2026-02-10'), booking('mar', '2026-03-10')], [], 't1');
  await agenda.sync(winter);
  const engine = engineOf('quorvane.db');
  engine.exec("CREATE TRIGGER full BEFORE INSERT ON rows BEGIN SELECT RAISE(ABORT, 'disk full'); END");
  answer([booking('feb', '2026-03-10'), booking('new', '2026-02-11')], ['mar'], 't2');
  expect(ids(await agenda.sync(winter))).toEqual(['feb', 'new']);
  engine.exec('DROP TRIGGER full');
  expect(ids(await agenda.read({ from: '2026-02-10', to: '2026-02-11' }))).toEqual(['new']);
  expect([ids(await open().read(winter)), (await agenda.held())?.syncedAt]).toEqual([['feb', 'mar'], 't1']);

  let shown: string[] | undefined;
  const stop = onRowsChanged(async () => {
    shown = ids(await agenda.read(winter));
  });
  answer([], ['mar'], 't3');
  expect(ids(await agenda.sync(winter))).toEqual(['feb']);
  stop();
  expect(shown).toEqual(['feb']);
  expect(fetchPage).toHaveBeenLastCalledWith(winter, 't1', null);
});

test('a watermark without its range counts as none', async () => {
  await store.apply('agenda', [['old', JSON.stringify(booking('old', '2026-01-10'))]], [], 't1||2026-03-31');
  const agenda = open();
  expect([await agenda.held(), await agenda.read(winter)]).toEqual([null, null]);
  answer([booking('new', '2026-01-11')], [], 't2');
  expect(ids(await agenda.sync(winter))).toEqual(['new']);
  expect(fetchPage).toHaveBeenLastCalledWith(winter, null, null);
});

test('callers for one range share a sync; another range has its turn after it, even when it failed', async () => {
  const agenda = open();
  fetchPage.mockRejectedValueOnce(new Error('offline'));
  answer([booking('jul', '2026-07-10')], [], 't1');
  const syncs = [winter, { ...winter }, summer].map((range) => agenda.sync(range));
  const results = await Promise.allSettled(syncs);
  expect(results.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'fulfilled']);
  expect(fetchPage.mock.calls.map(([range]) => range)).toEqual([winter, summer]);
});

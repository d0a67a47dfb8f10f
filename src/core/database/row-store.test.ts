import { bumpLocalDataGeneration } from '#/core/data-generation';

import { write, writeTransaction } from './local-database';
import { requestStart, type RowPart, SqliteRowStore } from './row-store';

const store = new SqliteRowStore();
const contentOf = async (collection: string) => {
  const { rows, syncedAt } = await store.readAll(collection);
  return [...rows.map(([, data]) => data), syncedAt];
};

beforeEach(async () => {
  await store.clearOthers('', '');
});

test('a sync is stored whole: upserts replace, removals win, the watermark always moves', async () => {
  await store.apply(
    'a',
    [
      ['1', 'one'],
      ['2', 'two'],
      ['1', 'ONE'],
    ],
    ['2', 'unknown'],
    't1',
  );
  await store.put('a', [['3', 'three']]);
  expect(await contentOf('a')).toEqual(['ONE', 'three', 't1']);
  await store.apply('a', [], [], 't2');
  expect(await contentOf('a')).toEqual(['ONE', 'three', 't2']);
  await store.clear('a');
  await store.clear('never there');
  expect(await contentOf('a')).toEqual([null]);
});

test('more rows than one statement takes arrive complete', async () => {
  const rows = Array.from({ length: 250 }, (_, i) => [`${i}`, `row ${i}`] as const);
  await store.apply('many', rows, [], 't');
  expect((await store.readAll('many')).rows).toEqual(rows);
});

test('some dates and one visit are read by themselves, whatever else there is', async () => {
  const booking = (id: string, date: string, bookingGroupId: string) =>
    [id, JSON.stringify({ date, bookingGroupId })] as const;
  const rows = [
    booking('1', '2026-03-02', 'cut'),
    booking('2', '2026-03-03', 'colour'),
    booking('3', '2026-04-01', 'cut'),
    ['damaged', '{"date":"2026-03-02"'] as const,
    ['undated', '["2026-03-02"]'] as const,
  ];
  await store.apply('a', rows, [], 't');
  await store.apply('b', rows, [], 't');
  const idsIn = async (part: RowPart) => (await store.readAll('a', part)).rows.map(([id]) => id);
  expect(await idsIn({ from: '2026-03-02', to: '2026-03-03' })).toEqual(['1', '2']);
  expect(await store.readAll('a', { from: '2026-05-01', to: '2026-05-01' })).toMatchObject({
    rows: [],
    syncedAt: 't',
  });
  for (const visit of ['cut', '1', '3']) expect(await idsIn({ visit })).toEqual(['1', '3']);

  const dates = { from: '2026-03-03', to: '2026-03-31' };
  await store.applyAll([{ collection: 'a', upserts: [], removedIds: [], dates, syncedAt: 't' }]);
  expect(await idsIn({ from: '2026-01-01', to: '2026-12-31' })).toEqual(['2']);
  expect((await store.readAll('b')).rows).toHaveLength(5);
});

test('families of collections are told apart by their exact first characters', async () => {
  await store.put('x_%1', [['1', 'a']]);
  await store.put('xyz1', [['1', 'b']]);
  await store.apply('x_%2', [], [], 't');
  expect(await store.collections('x_%')).toEqual(['x_%1', 'x_%2']);
  await store.clearOthers('x_%', 'x_%1');
  expect(await store.collections('x')).toEqual(['x_%1', 'xyz1']);
});

test('what another build of the app has read is asked for anew once a screen has failed on it', async () => {
  const [former, own] = [new SqliteRowStore('1'), new SqliteRowStore('12')];
  await former.apply('a', [['1', 'old']], [], 't');
  await former.inLanguage('es').apply('b', [['1', 'old']], [], 't');
  await own.apply('c', [['1', 'new']], [], 't');
  await own.inLanguage('es').apply('d', [['1', 'new']], [], 't');
  await own.clearFormer();
  expect(await Promise.all(['a', 'b', 'c', 'd'].map(contentOf))).toEqual([
    [null],
    [null],
    ['new', 't'],
    ['new', 't'],
  ]);
});

test('an answer is not stored after a wipe, or once its collection was cleared or synced meanwhile', async () => {
  await store.apply('a', [['1', 'old']], [], 't1');
  const wiped = requestStart('t1');
  bumpLocalDataGeneration();
  const refused = 'a: se borraron los datos durante la sincronización';
  await expect(store.apply('a', [['1', 'late']], [], 't2', wiped)).rejects.toThrow(refused);
  await expect(store.put('a', [['1', 'late']], wiped)).rejects.toThrow(refused);

  const delta = requestStart('t1');
  const cleared = store.clear('a');
  await expect(store.apply('a', [['2', 'delta']], [], 't2', delta)).rejects.toThrow(refused);
  await cleared;
  expect(await contentOf('a')).toEqual([null]);

  await store.apply('a', [['1', 'first']], [], 't1', requestStart(null));
  expect(await contentOf('a')).toEqual(['first', 't1']);
});

test('an answer that spans collections is stored in all of them or in none', async () => {
  await store.apply('b', [], [], 't1');
  const change = (collection: string, since: string | null) => ({
    collection,
    upserts: [['1', `new ${collection}`] as const],
    removedIds: [],
    syncedAt: 't2',
    start: requestStart(since),
  });
  await expect(store.applyAll([change('a', null), change('b', null)])).rejects.toThrow('b: ');
  expect(await Promise.all(['a', 'b'].map(contentOf))).toEqual([[null], ['t1']]);
  await store.applyAll([change('a', null), change('b', 't1')]);
  expect(await Promise.all(['a', 'b'].map(contentOf))).toEqual([
    ['new a', 't2'],
    ['new b', 't2'],
  ]);
});

test('a failing write leaves nothing behind and the next one runs', async () => {
  const failing = writeTransaction(async (tx) => {
    await tx.run("INSERT INTO rows VALUES ('a', '1', 'half')");
    throw new Error('disk full');
  });
  const next = store.put('a', [['2', 'whole']]);
  await expect(failing).rejects.toThrow('disk full');
  await next;
  expect(await contentOf('a')).toEqual(['whole', null]);
  expect(await write(async () => 'result')).toBe('result');
});

test('reads from outside never see an open transaction', async () => {
  let read: Promise<unknown> = Promise.resolve();
  await writeTransaction(async (tx) => {
    await tx.run("INSERT INTO rows VALUES ('a', '1', 'uncommitted')");
    read = store.readAll('a');
    await tx.run("UPDATE rows SET data = 'committed'");
  });
  expect(await read).toMatchObject({ rows: [['1', 'committed']], syncedAt: null });
});

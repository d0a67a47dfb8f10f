import { SqliteRowStore } from '#/core/database/row-store';
import { bumpLocalDataGeneration } from '#/core/data-generation';

import { inNamedRow, inRow, inRows } from './snapshot-place';
import { Snapshots } from './snapshots';

const store = new SqliteRowStore();
const snapshots = new Snapshots(store);

beforeEach(() => store.clearOthers('', ''));

test.each([
  ['a row', inRow('settings:c1', 'settings'), { currency: 'COP' }, [['settings', '{"currency":"COP"}']]],
  ['a named row', inNamedRow('finance:c1', 'goal'), 5, [['goal', '{"id":"goal","value":5}']]],
  [
    'rows',
    inRows('waitlist', ({ id }: { id: string }) => id),
    [{ id: 'b' }, { id: 'a' }],
    [
      ['b', '{"id":"b"}'],
      ['a', '{"id":"a"}'],
    ],
  ],
])('a value is kept in %s, in the form that installed apps have stored', async (_, place, value, rows) => {
  expect(await snapshots.read(place as never)).toBeNull();
  await snapshots.sync(place as never, async () => value as never);
  expect((await store.readAll(place.collection)).rows).toEqual(rows);
  expect(await new Snapshots(store).read(place as never)).toEqual(value);
});

test('an entry that the new list lacks is gone, and an empty list is one', async () => {
  const place = inRows('waitlist', (entry: string) => entry);
  await snapshots.sync(place, async () => ['a', 'b']);
  await snapshots.sync(place, async () => ['b', 'c']);
  expect(await snapshots.read(place)).toEqual(['b', 'c']);
  await snapshots.sync(place, async () => []);
  expect(await snapshots.read(place)).toEqual([]);
});

test('values of one collection come and go by themselves; a sync is shared by those who ask for the same', async () => {
  const march = inNamedRow<string>('ledger-book:c1', 'report:march');
  const april = inNamedRow<string>('ledger-book:c1', 'report:april');
  let answerMarch = (_: string) => {};
  const fetchMarch = jest.fn(() => new Promise<string>((resolve) => (answerMarch = resolve)));
  const waiting = [snapshots.sync(march, fetchMarch), snapshots.sync(march, fetchMarch)];
  expect(await snapshots.sync(april, async () => 'april')).toBe('april');
  const other = snapshots.sync(march, async () => 'march in English', 'en');
  answerMarch('march');
  expect(await Promise.all(waiting)).toEqual(['march', 'march']);
  expect(fetchMarch).toHaveBeenCalledTimes(1);
  await other;
  expect([await snapshots.read(march), await snapshots.read(april)]).toEqual(['march in English', 'april']);
});

test('of values that pile up only the latest stay', async () => {
  const days = ['1', '2', '3', '2', '4'].map((day) => inNamedRow<string>('ledger-book:c1', day, 2));
  for (const day of days) await snapshots.sync(day, async () => day.id);
  await snapshots.sync(inNamedRow('ledger-book:c2', '1', 2), async () => '1');
  const ids = (await store.readAll('ledger-book:c1')).rows.map(([id]) => id);
  expect(ids).toEqual(['3', '4']);
});

test('a sync that began before a write does not bring back what was there before it', async () => {
  const alerts = inRow<string>('alerts', 'list');
  let answer = (_: string) => {};
  const sync = snapshots.sync(alerts, () => new Promise((resolve) => (answer = resolve)));
  expect(await snapshots.write(alerts, async () => 'off')).toBe('off');
  answer('on');
  expect(await sync).toBe('off');
  expect(await snapshots.read(alerts)).toBe('off');
});

test('what was asked for before a wipe is not kept after it', async () => {
  const alerts = inRow<string>('alerts', 'list');
  for (const ask of [snapshots.sync, snapshots.write] as const) {
    const late = ask.call(snapshots, alerts, async () => {
      bumpLocalDataGeneration();
      return 'of the former person';
    });
    await expect(late).rejects.toMatchObject({ name: 'PersonLeftError' });
  }
  expect(await snapshots.read(alerts)).toBeNull();
});

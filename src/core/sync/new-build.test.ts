import { z } from 'zod';

import { SqliteRowStore } from '#/core/database/row-store';

import { DateDeltaCollection } from './date-delta-collection';
import { DeltaSyncedCollection } from './delta-synced-collection';
import { PagedDeltaCollection } from './paged-delta-collection';
import { rowSchema } from './row-schema';

const week = { from: '2026-03-02', to: '2026-03-08' };
const row = (id: string, tip?: number) => ({ id, date: week.from, tip });
/** Only the new build knows of tips. */
const schemaOf = (build: string) => {
  const old = z.object({ id: z.string(), date: z.string() });
  return rowSchema(build === 'old' ? old : old.extend({ tip: z.number().default(0) }), ({ id }) => id);
};
/** What the server is told: the ids and the watermark. */
const ask = jest.fn<Promise<unknown>, [ids: string[] | null, since: string | null]>();
const answer = (syncedAt: string, ...changed: object[]) =>
  ask.mockResolvedValueOnce({ changed, removedIds: [], syncedAt });

test.each([
  [
    'that tells the ids',
    (build: string) => {
      const store = new SqliteRowStore(build);
      return new DeltaSyncedCollection(store, 'ids', schemaOf(build), (ids, since) => ask(ids, since));
    },
  ],
  [
    'that tells its watermark',
    (build: string) => {
      const store = new SqliteRowStore(build);
      return new PagedDeltaCollection(store, 'pages', schemaOf(build), (since) => ask(null, since));
    },
  ],
  [
    'of dates',
    (build: string) => {
      const [store, dateOf] = [new SqliteRowStore(build), ({ date }: { date: string }) => date];
      const dates = new DateDeltaCollection(store, 'dates', schemaOf(build), dateOf, (_, since) =>
        ask(null, since),
      );
      return { readLocal: () => dates.read(week), sync: () => dates.sync(week) };
    },
  ],
])(
  'after an update, a collection %s shows its rows and asks for everything until it has come',
  async (_, open) => {
    ask.mockReset();
    answer('t1', row('kept', 5), row('gone', 5));
    await open('old').sync();

    const updated = open('new');
    expect(await updated.readLocal()).toEqual([row('kept'), row('gone')]);
    ask.mockRejectedValueOnce(new Error('offline'));
    await expect(updated.sync()).rejects.toThrow('offline');
    expect(await open('new').readLocal()).toHaveLength(2);

    answer('t2', row('kept', 5));
    expect(await open('new').sync()).toEqual([row('kept', 5)]);
    answer('t3');
    await open('new').sync();
    expect(await open('new').readLocal()).toEqual([row('kept', 5)]);
    const everything = [ask.mock.calls[0]![0], null];
    expect(ask.mock.calls).toEqual([everything, everything, everything, [everything[0] && ['kept'], 't2']]);
  },
);

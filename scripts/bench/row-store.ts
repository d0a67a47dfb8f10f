import { MIGRATIONS } from '#/core/database/migrations';
import { SqliteRowStore, type StoredRow } from '#/core/database/row-store';
import { engineOf } from '#/platform/database.node';

import { median } from './median';

const ROUNDS = 20;
const ROWS = Array.from({ length: 10_000 }, (_, index): StoredRow => [
  `id-${index}`,
  `${index}`.padEnd(500, 'x'),
]);

const rowStore = new SqliteRowStore();
const engine = engineOf('bare');

const store = {
  apply: (collection: string) => rowStore.apply(collection, ROWS, [], 'now'),
  readAll: (collection: string) => rowStore.readAll(collection),
};

/** The same work, written straight on the engine. */
const bare = {
  async apply(collection: string) {
    engine.exec('BEGIN EXCLUSIVE');
    const insert = engine.prepare('INSERT OR REPLACE INTO rows (collection, id, data) VALUES (?, ?, ?)');
    for (const [id, data] of ROWS) insert.run([collection, id, data]);
    insert.finalize();
    engine.run('INSERT OR REPLACE INTO watermarks (key, last_sync) VALUES (?, ?)', [collection, 'now']);
    engine.exec('COMMIT');
  },
  async readAll(collection: string) {
    engine.all('SELECT id, data FROM rows WHERE collection = ?', [collection]);
    engine.get('SELECT last_sync FROM watermarks WHERE key = ?', [collection]);
  },
};

async function main(): Promise<void> {
  console.log('Measuring the local database…');
  for (const script of MIGRATIONS) engine.exec(script);
  for (const operation of ['apply', 'readAll'] as const) {
    const times = { store: [] as number[], bare: [] as number[] };
    for (let round = 0; round < ROUNDS; round++) {
      times.store.push(await timeOf(() => store[operation](`round-${round}`)));
      times.bare.push(await timeOf(() => bare[operation](`round-${round}`)));
    }
    const [ours, engines] = [median(times.store), median(times.bare)];
    const ratio = (ours / engines).toFixed(2);
    console.log(
      `${operation}: row store ${ours.toFixed(1)} ms, bare engine ${engines.toFixed(1)} ms, ratio ${ratio}`,
    );
  }
  await timeDays();
}

/** One day among those of a large salon takes as long as in a small one. */
async function timeDays(): Promise<void> {
  for (const aDay of [27, 137]) {
    const bookings = Array.from({ length: 300 * aDay }, (_, index): StoredRow => {
      const date = new Date(Date.UTC(2026, 0, 1 + (index % 300))).toISOString().slice(0, 10);
      return [`id-${index}`, JSON.stringify({ date, others: 'x'.repeat(400) })];
    });
    await rowStore.apply(`salon-${aDay}`, bookings, [], 'now');
    const day = { from: '2026-03-02', to: '2026-03-02' };
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      times.push(await timeOf(() => rowStore.readAll(`salon-${aDay}`, day)));
    }
    console.log(`a day of ${aDay} among ${bookings.length}: ${median(times).toFixed(1)} ms`);
  }
}

async function timeOf(task: () => Promise<unknown>): Promise<number> {
  // Neither side clears away what the other left in memory.
  gc?.();
  const start = performance.now();
  await task();
  return performance.now() - start;
}

void main();

import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { localDataGeneration } from '#/core/data-generation';
import { localDatabase, write } from '#/core/database/local-database';
import { requestStart, SqliteRowStore } from '#/core/database/row-store';
import { engineOf } from '#/platform/database.node';

import { clearCompanyData } from './clear-company-data';
import { clearUserData, repeatOwedWipe } from './clear-user-data';

const folder = mkdtempSync(path.join(tmpdir(), 'quorvane-'));
const file = path.join(folder, 'quorvane.db');
const onDisk = () => [file, `${file}-wal`].map((name) => readFileSync(name, 'latin1')).join();

const store = new SqliteRowStore();
const engine = () => engineOf('quorvane.db');
const contents = () =>
  ['query_cache', 'http_cache', 'rows', 'labels', 'watermarks'].map((table) =>
    engine()
      .all(`SELECT * FROM ${table}`)
      .map((row) => Object.values(row)[0]),
  );

beforeAll(async () => {
  // Without this the engine keeps no log here.
  engineOf('quorvane.db', file).exec('PRAGMA locking_mode = exclusive');
  await localDatabase();
});
afterAll(() => rmSync(folder, { recursive: true }));
beforeEach(() => {
  engine().exec(`
    DELETE FROM query_cache; DELETE FROM http_cache; DELETE FROM rows; DELETE FROM labels; DELETE FROM watermarks;
    INSERT INTO query_cache VALUES ('query', '1');
    INSERT INTO http_cache VALUES ('request', '1', '1', 1);
    INSERT INTO rows VALUES ('visits', '1', '1');
    INSERT INTO labels VALUES ('label', '1', '1');
    INSERT INTO watermarks (key, last_sync) VALUES ('visits', '1'), ('quorvane-labels', '1');
  `);
});

test('a wipe leaves the texts alone, and nothing that was asked for before is written behind it', async () => {
  const start = requestStart();
  let endEarlierWrite = () => {};
  void write(() => new Promise<void>((resolve) => (endEarlierWrite = resolve)));
  const wipe = clearUserData();
  await new Promise((resolve) => setTimeout(resolve));
  const late = store.put('visits', [['2', 'late']], start);
  endEarlierWrite();

  await expect(late).rejects.toThrow('visits');
  await wipe;
  expect(contents()).toEqual([[], [], [], ['label'], ['quorvane-labels']]);
});

test.each([
  ['a wipe', clearUserData],
  ['the end of the work for a company', () => clearCompanyData('norte')],
])('%s leaves nothing to read in the file or its log', async (_, clear) => {
  const secret = 'ana@example.com';
  const rows = Array.from({ length: 300 }, (_, id) => [`${id}`, secret.repeat(20)] as const);
  await store.put('clients:v1:norte', rows);
  await store.put('clients:v1:norte', [['1', 'replaced']]);
  expect(onDisk()).toContain(secret);
  await clear();
  expect(onDisk()).not.toContain(secret);
  expect(onDisk()).toContain('label');
});

test('without room to delete rows the file goes; a wipe that failed is owed until it is done, once', async () => {
  const before = localDataGeneration();
  engine().exec("CREATE TRIGGER full BEFORE DELETE ON rows BEGIN SELECT RAISE(FAIL, 'disk full'); END");
  jest.spyOn(engine(), 'close').mockImplementationOnce(() => {
    throw new Error('file in use');
  });
  await expect(clearUserData()).rejects.toThrow('file in use');
  expect(contents()[2]).toEqual(['visits']);
  await repeatOwedWipe();
  expect(contents()).toEqual([[], [], [], [], []]);
  expect(localDataGeneration()).toBe(before + 2);

  await store.put('visits', [['3', 'the next user’s']]);
  await repeatOwedWipe();
  expect(contents()[2]).toEqual(['visits']);
});

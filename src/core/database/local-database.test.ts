import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { engineOf } from '#/platform/database.node';

import { localDatabase } from './local-database';
import { MIGRATIONS } from './migrations';
import { requestStart, SqliteRowStore } from './row-store';

const store = new SqliteRowStore();

test('an older database runs the steps that it lacks, once, and loses only what they name', async () => {
  const engine = engineOf('quorvane.db');
  for (const script of MIGRATIONS.slice(0, 3)) engine.exec(script);
  engine.exec('PRAGMA user_version = 3');
  for (const name of ['visits', 'catalog:c1', 'notifications:es', 'clients:c1']) {
    engine.run('INSERT INTO rows VALUES (?, 1, 1)', [name]);
    engine.run('INSERT INTO watermarks VALUES (?, 1)', [name]);
  }

  await Promise.all([localDatabase(), localDatabase()]);

  expect(engine.get('PRAGMA user_version')).toEqual({ user_version: MIGRATIONS.length });
  expect(engine.all('SELECT collection FROM rows')).toEqual([{ collection: 'clients:c1' }]);
  expect(engine.all('SELECT key FROM watermarks')).toEqual([{ key: 'clients:c1' }]);
  // They show, and the next sync asks for everything.
  expect(await store.readAll('clients:c1')).toEqual({ rows: [['1', '1']], syncedAt: '1', askFrom: null });
  expect(engine.all('SELECT * FROM http_cache')).toEqual([]);
});

test('a file that is damaged at start is begun anew', async () => {
  const file = path.join(mkdtempSync(path.join(tmpdir(), 'quorvane-')), 'damaged.db');
  writeFileSync(file, 'x'.repeat(4096));
  await jest.isolateModulesAsync(async () => {
    const engines = jest.requireActual<typeof import('#/platform/database.node')>('#/platform/database.node');
    engines.engineOf('quorvane.db', file);
    const fresh = jest.requireActual<typeof import('./local-database')>('./local-database');
    expect(await (await fresh.localDatabase()).all('SELECT * FROM rows')).toEqual([]);
    engines.forgetDatabases();
  });
  rmSync(path.dirname(file), { recursive: true });
});

test('a file that is found damaged later is begun anew, which a sync under way must not miss', async () => {
  await store.apply('visits', [['1', 'first']], [], 'monday');
  const start = requestStart('monday');
  engineOf('quorvane.db').exec(`
    PRAGMA writable_schema = ON;
    UPDATE sqlite_schema SET rootpage = 999 WHERE name = 'rows';
    PRAGMA writable_schema = RESET;
  `);
  await expect(store.readAll('visits')).rejects.toThrow('malformed');
  await expect(store.apply('visits', [['2', 'second']], [], 'tuesday', start)).rejects.toThrow('visits');
  await store.apply('visits', [['1', 'first']], [], 'tuesday');
  expect(await store.readAll('visits')).toMatchObject({ rows: [['1', 'first']], syncedAt: 'tuesday' });
});

test('a full disk or a wrong statement never costs the file', async () => {
  await store.apply('visits', [['1', 'first']], [], 'monday');
  const database = await localDatabase();
  await expect(database.exec('SELECT nothing')).rejects.toThrow('syntax error');
  await database.exec('PRAGMA max_page_count = 1');
  await expect(store.put('visits', [['2', 'x'.repeat(100_000)]])).rejects.toThrow('full');
  expect(await localDatabase()).toBe(database);
  expect((await store.readAll('visits')).rows).toEqual([['1', 'first']]);
});

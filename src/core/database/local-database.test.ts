import { engineOf } from '#/platform/database.node';

import { localDatabase } from './local-database';
import { MIGRATIONS } from './migrations';

test('an older database runs the steps that it lacks, once, and loses only what they name', async () => {
  const engine = engineOf('quorvane.db');
  for (const script of MIGRATIONS.slice(0, 3)) engine.exec(script);
  engine.exec('PRAGMA user_version = 3');
  for (const name of ['visits', 'catalog:c1', 'notifications:es', 'clients:c1']) {
    engine.run('INSERT INTO rows VALUES (?, 1, 1)', [name]);
    engine.run('INSERT INTO watermarks VALUES (?, 1)', [name]);
  }

  await Promise.all([localDatabase(), localDatabase()]);

  expect(engine.get('PRAGMA user_version')).toEqual({ user_version: 8 });
  expect(engine.all('SELECT collection FROM rows')).toEqual([{ collection: 'clients:c1' }]);
  expect(engine.all('SELECT key FROM watermarks')).toEqual([{ key: 'clients:c1' }]);
  expect(engine.all('SELECT * FROM http_cache')).toEqual([]);
});

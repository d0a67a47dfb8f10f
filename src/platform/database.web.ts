import { databaseEngine } from './browser-database';
import type { Database, SqlRunner, SqlValue } from './database.types';
import { singleConnection } from './single-connection';

export type { Database, SqlRunner, SqlValue } from './database.types';

export async function openDatabase(name: string): Promise<Database> {
  // The connection ends with this engine: a statement of its transactions must never reach the next one.
  const { ask } = databaseEngine();
  await ask({ do: 'open', name });
  const all = <Row>(sql: string, params: SqlValue[] = []) =>
    ask({ do: 'all', sql, params }) as Promise<Row[]>;
  const engine: SqlRunner = {
    exec: async (script) => {
      await ask({ do: 'exec', sql: script });
    },
    all,
    first: async <Row>(sql: string, params?: SqlValue[]) => (await all<Row>(sql, params))[0] ?? null,
    run: async (sql, params) => {
      await all(sql, params);
    },
  };
  return singleConnection(engine, async () => {
    await ask({ do: 'remove', name });
  });
}

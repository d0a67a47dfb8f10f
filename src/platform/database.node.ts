import { Database as Engine } from 'node-sqlite3-wasm';

import type { Database, SqlRunner, SqlValue } from './database.types';
import { singleConnection } from './single-connection';

export type { Database, SqlRunner, SqlValue } from './database.types';

const files = new Map<string, Engine>();

/** The database of unit tests and benches: the same engine, kept by name until it is forgotten. */
export async function openDatabase(name: string): Promise<Database> {
  const engine = engineOf(name);
  return singleConnection(engineRunner(engine), async () => {
    engine.close();
    files.delete(name);
  });
}

/** The bare engine beneath a database, to look into it or to prepare its contents. It works in memory or on a file. */
export function engineOf(name: string, file = ':memory:'): Engine {
  const engine = files.get(name) ?? new Engine(file);
  files.set(name, engine);
  return engine;
}

export function forgetDatabases(): void {
  for (const engine of files.values()) engine.close();
  files.clear();
}

function engineRunner(engine: Engine): SqlRunner {
  return {
    exec: async (script) => engine.exec(script),
    first: async <Row>(sql: string, params: SqlValue[] = []) =>
      (engine.get(sql, params) as Row | undefined) ?? null,
    all: async <Row>(sql: string, params: SqlValue[] = []) => engine.all(sql, params) as Row[],
    run: async (sql, params = []) => {
      engine.run(sql, params);
    },
  };
}

import type { Database, SqlRunner } from './database.types';
import { createSerialQueue } from './serial-queue';

/**
 * A database over an engine with one connection. Every statement waits for an open transaction to end, so
 * that nobody outside it sees its uncommitted rows.
 */
export function singleConnection(engine: SqlRunner, remove: () => Promise<void>): Database {
  const { run: inTurn } = createSerialQueue();
  return {
    exec: (script) => inTurn(() => engine.exec(script)),
    first: (sql, params) => inTurn(() => engine.first(sql, params)),
    all: (sql, params) => inTurn(() => engine.all(sql, params)),
    run: (sql, params) => inTurn(() => engine.run(sql, params)),
    transaction: (task) =>
      inTurn(async () => {
        await engine.exec('BEGIN EXCLUSIVE');
        try {
          await task(engine);
          await engine.exec('COMMIT');
        } catch (error) {
          await engine.exec('ROLLBACK').catch(() => {});
          throw error;
        }
      }),
    remove: () => inTurn(remove),
  };
}

import type { Database, SqlRunner } from './database.types';

/**
 * A database over an engine with one connection, which takes statements in their order. Each waits for an open
 * transaction to end, so that nobody outside it sees its uncommitted rows, but not for the answers to others.
 */
export function singleConnection(engine: SqlRunner, remove: () => Promise<void>): Database {
  let lastAlone: Promise<unknown> = Promise.resolve();
  const alone = (task: () => Promise<void>) => {
    const done = lastAlone.then(task);
    lastAlone = done.catch(() => {});
    return done;
  };
  return {
    exec: (script) => lastAlone.then(() => engine.exec(script)),
    first: (sql, params) => lastAlone.then(() => engine.first(sql, params)),
    all: (sql, params) => lastAlone.then(() => engine.all(sql, params)),
    run: (sql, params) => lastAlone.then(() => engine.run(sql, params)),
    transaction: (task) =>
      alone(async () => {
        await engine.exec('BEGIN EXCLUSIVE');
        try {
          await task(engine);
          await engine.exec('COMMIT');
        } catch (error) {
          await engine.exec('ROLLBACK').catch(() => {});
          throw error;
        }
      }),
    remove: () => alone(remove),
  };
}

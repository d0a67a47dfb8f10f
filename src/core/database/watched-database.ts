import type { Database, SqlRunner } from '#/platform/database';

/** The same database, whose failures are also told to the listener. To be removed, it waits for what still runs. */
export function watchedDatabase(database: Database, failed: (error: unknown) => void): Database {
  const running = new Set<Promise<unknown>>();
  const watch: Watch = (statement) => {
    running.add(statement);
    void statement.catch(failed).finally(() => running.delete(statement));
    return statement;
  };
  return {
    ...watchedRunner(database, watch),
    // Phones don't always tell what made a transaction fail: its statements do.
    transaction: (task) => watch(database.transaction((tx) => task(watchedRunner(tx, watch)))),
    async remove() {
      await Promise.allSettled(running);
      await database.remove();
    },
  };
}

type Watch = <Result>(statement: Promise<Result>) => Promise<Result>;

function watchedRunner(runner: SqlRunner, watch: Watch): SqlRunner {
  return {
    exec: (script) => watch(runner.exec(script)),
    first: (sql, params) => watch(runner.first(sql, params)),
    all: (sql, params) => watch(runner.all(sql, params)),
    run: (sql, params) => watch(runner.run(sql, params)),
  };
}

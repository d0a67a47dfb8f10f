import { type Database, openDatabase, type SqlRunner } from '#/platform/database';
import { createSerialQueue } from '#/platform/serial-queue';

import { MIGRATIONS } from './migrations';

const BUSY_TIMEOUT = 'PRAGMA busy_timeout = 5000';

const writes = createSerialQueue();
let opening: Promise<Database> | null = null;

/** The one connection, opened and migrated by the first caller. A failed opening stays failed until restart. */
export function localDatabase(): Promise<Database> {
  opening ??= open();
  return opening;
}

/** Runs the task in its turn among all writes of the app, in one transaction. */
export function writeTransaction(task: (tx: SqlRunner) => Promise<void>): Promise<void> {
  return write((database) => exclusive(database, task));
}

/** Runs the task in its turn among all writes of the app, without a transaction of its own. */
export function write<Result>(task: (database: Database) => Promise<Result>): Promise<Result> {
  return writes.run(async () => task(await localDatabase()));
}

/** For a task of `write` that has more to do in its turn than its transaction. */
export function exclusive(database: Database, task: (tx: SqlRunner) => Promise<void>): Promise<void> {
  return database.transaction(async (tx) => {
    await tx.exec(BUSY_TIMEOUT);
    await task(tx);
  });
}

async function open(): Promise<Database> {
  const database = await openDatabase('quorvane.db');
  await database.exec('PRAGMA journal_mode = WAL');
  await database.exec(BUSY_TIMEOUT);
  const stored = await database.first<{ user_version: number }>('PRAGMA user_version');
  for (const [index, script] of MIGRATIONS.entries()) {
    if (index < (stored?.user_version ?? 0)) continue;
    await database.transaction(async (tx) => {
      await tx.exec(script);
      await tx.exec(`PRAGMA user_version = ${index + 1}`);
    });
  }
  return database;
}

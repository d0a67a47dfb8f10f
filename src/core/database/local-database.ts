import { ConnectionLostError } from '#/platform/connection-lost-error';
import { type Database, openDatabase, type SqlRunner } from '#/platform/database';
import { isDamage } from '#/platform/is-damage';
import { createSerialQueue } from '#/platform/serial-queue';

import { MIGRATIONS } from './migrations';
import { watchedDatabase } from './watched-database';

const NAME = 'quorvane.db';
const BUSY_TIMEOUT = 'PRAGMA busy_timeout = 5000';

const writes = createSerialQueue();
let opening: Promise<Database> | null = null;
let current: Database | null = null;

/**
 * The one connection, opened and migrated by the first caller. It is replaced when it was lost or its file is damaged;
 * any other failure to open it stays until restart.
 */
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

async function open(isSecondTry = false): Promise<Database> {
  let database: Database | null = null;
  try {
    database = await openDatabase(NAME);
    await migrate(database);
  } catch (error) {
    const isLost = error instanceof ConnectionLostError;
    const isDamaged = isDamage(error);
    if (isDamaged) await database?.remove().catch(() => {});
    if ((isLost || isDamaged) && !isSecondTry) return open(true);
    if (isLost) opening = null;
    throw error;
  }
  const watched = watchedDatabase(database, (error) => {
    if (watched === current) replace(watched, error);
  });
  current = watched;
  return watched;
}

/** Whoever asks next gets a new connection. A damaged file is begun anew: the next syncs bring what it held. */
function replace(database: Database, error: unknown): void {
  if (isDamage(error)) {
    opening = database
      .remove()
      .catch(() => {})
      .then(() => open());
    opening.catch(() => {});
  } else if (error instanceof ConnectionLostError) {
    opening = null;
  } else return;
  current = null;
}

async function migrate(database: Database): Promise<void> {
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
}

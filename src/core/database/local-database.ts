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
  return opening ?? remember(open());
}

/** Deletes the file with all that it holds, for who has no other way. */
export async function beginAnew(): Promise<void> {
  await replace(await localDatabase());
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

/** Whoever asks from now on gets the new file. */
function replace(database: Database): Promise<Database> {
  current = null;
  const removing = database.remove().catch((error) => {
    opening = null;
    throw error;
  });
  return remember(removing.then(() => open()));
}

function remember(database: Promise<Database>): Promise<Database> {
  opening = database;
  database.catch((error) => {
    if (error instanceof ConnectionLostError && opening === database) opening = null;
  });
  return database;
}

async function open(isSecondTry = false): Promise<Database> {
  let connection: Database | null = null;
  try {
    connection = await openDatabase(NAME);
    await migrate(connection);
  } catch (error) {
    if (isSecondTry || !isOver(error)) throw error;
    if (isDamage(error)) await connection?.remove();
    return open(true);
  }
  const database = watchedDatabase(connection, (error) => {
    if (database !== current) return;
    // The next syncs bring what a damaged file held.
    if (isDamage(error)) void replace(database).catch(() => {});
    else if (error instanceof ConnectionLostError) opening = current = null;
  });
  current = database;
  return database;
}

/** Whether another connection may do better than the one that failed so. */
function isOver(error: unknown): boolean {
  return isDamage(error) || error instanceof ConnectionLostError;
}

async function migrate(database: Database): Promise<void> {
  await database.exec(`PRAGMA journal_mode = WAL; ${BUSY_TIMEOUT}`);
  const stored = await database.first<{ user_version: number }>('PRAGMA user_version');
  for (const [index, script] of MIGRATIONS.entries()) {
    if (index < (stored?.user_version ?? 0)) continue;
    await database.transaction(async (tx) => {
      await tx.exec(script);
      await tx.exec(`PRAGMA user_version = ${index + 1}`);
    });
  }
}

import { openDatabaseAsync } from 'expo-sqlite';

import type { Database } from './database.types';
import { expoSqlRunner } from './expo-sql-runner';
import { singleConnection } from './single-connection';

export type { Database, SqlRunner, SqlValue } from './database.types';

const OPEN_ATTEMPTS = 5;
const RETRY_AFTER_MS = 100;

/**
 * Only one tab can hold the file. A page that is reloading gives it back within moments; when it stays taken,
 * another tab is using it, and this one keeps its data in memory.
 */
export async function openDatabase(name: string): Promise<Database> {
  for (let attempt = 1; attempt <= OPEN_ATTEMPTS; attempt++) {
    try {
      return singleConnection(expoSqlRunner(await openDatabaseAsync(name)));
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER_MS));
    }
  }
  return singleConnection(expoSqlRunner(await openDatabaseAsync(':memory:')));
}

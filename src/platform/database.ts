import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';

import type { Database } from './database.types';
import { expoSqlRunner } from './expo-sql-runner';

export type { Database, SqlRunner, SqlValue } from './database.types';

export async function openDatabase(name: string): Promise<Database> {
  const connection = await openDatabaseAsync(name);
  return {
    ...expoSqlRunner(connection),
    transaction: (task) => connection.withExclusiveTransactionAsync((tx) => task(expoSqlRunner(tx))),
    async remove() {
      // Closing may fail on a damaged file: whether it can be deleted is what counts.
      await connection.closeAsync().catch(() => {});
      await deleteDatabaseAsync(name);
      // These are mostly gone by now.
      for (const log of [`${name}-wal`, `${name}-shm`]) await deleteDatabaseAsync(log).catch(() => {});
    },
  };
}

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
      await connection.closeAsync().catch(() => {});
      // Each fails when there is no such file.
      for (const file of [name, `${name}-wal`, `${name}-shm`]) {
        await deleteDatabaseAsync(file).catch(() => {});
      }
    },
  };
}

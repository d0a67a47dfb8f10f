import type { SQLiteDatabase } from 'expo-sqlite';

import type { SqlRunner, SqlValue } from './database.types';

export function expoSqlRunner(connection: SQLiteDatabase): SqlRunner {
  return {
    exec: (script) => connection.execAsync(script),
    first: <Row>(sql: string, params: SqlValue[] = []) => connection.getFirstAsync<Row>(sql, params),
    all: <Row>(sql: string, params: SqlValue[] = []) => connection.getAllAsync<Row>(sql, params),
    run: async (sql, params = []) => {
      await connection.runAsync(sql, params);
    },
  };
}

import type { SqlRunner, SqlValue } from '#/platform/database';

/** Well under the engine's limit of values, and few enough statements for ten thousand rows. */
const ROWS_PER_STATEMENT = 100;

/** Inserts the rows in their order, each replacing the stored one with its key. */
export async function upsertRows(
  runner: SqlRunner,
  table: string,
  columns: readonly string[],
  rows: readonly SqlValue[][],
): Promise<void> {
  const placeholders = `(${columns.map(() => '?').join(', ')})`;
  for (let from = 0; from < rows.length; from += ROWS_PER_STATEMENT) {
    const batch = rows.slice(from, from + ROWS_PER_STATEMENT);
    await runner.run(
      `INSERT OR REPLACE INTO ${table} (${columns.join(', ')}) VALUES ${batch.map(() => placeholders).join(', ')}`,
      batch.flat(),
    );
  }
}

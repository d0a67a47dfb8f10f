import type { SqlRunner, SqlValue } from '#/platform/database';

/** Well under the engine's limit of values, and few enough statements for ten thousand rows. */
const ROWS_PER_STATEMENT = 100;

/** Inserts the rows in their order; one whose key is stored takes the place of the stored one. */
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
      `INSERT INTO ${table} (${columns.join(', ')}) VALUES ${batch.map(() => placeholders).join(', ')}
       ON CONFLICT DO UPDATE SET ${columns.map((column) => `${column} = excluded.${column}`).join(', ')}`,
      batch.flat(),
    );
  }
}

import type { RequestStart, SqliteRowStore } from '#/core/database/row-store';
import { localDataGeneration } from '#/core/data-generation';

interface ReadRows<Row> {
  rows: Row[];
  /** For the write of a sync that begins on these rows. Its `since` is their watermark. */
  start: Required<RequestStart>;
}

export async function readRows<Row>(store: SqliteRowStore, collection: string): Promise<ReadRows<Row>> {
  // Noted first: a wipe during the read must not pass as seen.
  const generation = localDataGeneration();
  const { rows, syncedAt } = await store.readAll(collection);
  return { rows: rows.map((data) => JSON.parse(data) as Row), start: { generation, since: syncedAt } };
}

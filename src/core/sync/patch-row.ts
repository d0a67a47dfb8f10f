import type { RowPart, SqliteRowStore } from '#/core/database/row-store';

import { readRows } from './read-rows';

/** Changes one stored row in place; `part` spares reading the others. Fails when a sync stores its answer meanwhile. */
export async function patchRow<Row>(
  store: SqliteRowStore,
  collection: string,
  id: string,
  update: (row: Row) => Row,
  part?: RowPart,
): Promise<void> {
  const { rows, start } = await readRows<Row>(store, collection, part);
  const row = rows.get(id);
  if (row) await store.put(collection, [[id, JSON.stringify(update(row))]], start);
}

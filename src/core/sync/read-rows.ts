import type { RequestStart, RowPart, SqliteRowStore } from '#/core/database/row-store';
import { localDataGeneration } from '#/core/data-generation';
import { captureError } from '#/core/monitoring';

export interface ReadRows<Row> {
  /** By their ids. */
  rows: ReadonlyMap<string, Row>;
  /** Where a sync goes on; null when it has to ask for everything. */
  askFrom: string | null;
  /** For the write of a sync that begins on these rows. Its `since` is null before the first one. */
  start: RequestStart;
}

export async function readRows<Row>(
  store: SqliteRowStore,
  collection: string,
  part?: RowPart,
): Promise<ReadRows<Row>> {
  // Noted first: a wipe during the read must not pass as seen.
  const generation = localDataGeneration();
  const { rows, syncedAt, askFrom } = await store.readAll(collection, part);
  return {
    rows: new Map(rows.map(([id, data]) => [id, JSON.parse(data) as Row])),
    askFrom,
    start: { generation, since: syncedAt },
  };
}

/** For a sync: when the device can't read its rows, the server is asked for all of them, which take their place. */
export async function rowsOrNone<Row>(read: Promise<ReadRows<Row>>): Promise<ReadRows<Row>> {
  const generation = localDataGeneration();
  return read.catch((error) => {
    captureError(error);
    return { rows: new Map(), askFrom: null, start: { generation } };
  });
}

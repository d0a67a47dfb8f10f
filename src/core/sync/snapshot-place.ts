import type { CollectionChange, SqliteRowStore } from '#/core/database/row-store';

/** Where a value that the server gives whole is kept on the device, and in which form. */
export interface SnapshotPlace<Value> {
  collection: string;
  /** Tells it from the other values of its collection. */
  id: string;
  /** Null before the first answer. */
  read(store: SqliteRowStore): Promise<Value | null>;
  toRows(value: Value): Pick<CollectionChange, 'upserts' | 'replacesAll' | 'maxRows'>;
}

/** The row is the value. */
export function inRow<Value>(collection: string, id: string): SnapshotPlace<Value> {
  return {
    collection,
    id,
    async read(store) {
      const data = await store.readOne(collection, id);
      return data === null ? null : (JSON.parse(data) as Value);
    },
    toRows: (value) => ({ upserts: [[id, JSON.stringify(value)]] }),
  };
}

/** The row is `{ id, value }`. Where values pile up, one for each day say, `maxRows` tells how many stay. */
export function inNamedRow<Value>(collection: string, id: string, maxRows?: number): SnapshotPlace<Value> {
  const row = inRow<{ id: string; value: Value }>(collection, id);
  return {
    collection,
    id,
    read: async (store) => (await row.read(store))?.value ?? null,
    toRows: (value) => ({ ...row.toRows({ id, value }), maxRows }),
  };
}

/** The value is a list, each entry in a row of its own, with the collection for itself. */
export function inRows<Entry>(collection: string, idOf: (entry: Entry) => string): SnapshotPlace<Entry[]> {
  return {
    collection,
    id: '',
    async read(store) {
      const { rows, syncedAt } = await store.readAll(collection);
      return syncedAt === null ? null : rows.map(([, data]) => JSON.parse(data) as Entry);
    },
    toRows: (entries) => ({
      upserts: entries.map((entry) => [idOf(entry), JSON.stringify(entry)] as const),
      replacesAll: true,
    }),
  };
}

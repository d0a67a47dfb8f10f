import { localDataGeneration } from '#/core/data-generation';
import type { SqlRunner } from '#/platform/database';

import { localDatabase, writeTransaction } from './local-database';
import { upsertRows } from './upsert-rows';

/** A row's id and its JSON text. */
export type StoredRow = readonly [id: string, data: string];

/**
 * What a request was started on, noted before it is sent. The write that stores its answer checks it in its own
 * turn: after a wipe, or when the collection was cleared or synced meanwhile, nothing is written and it fails.
 */
export interface RequestStart {
  generation: number;
  /** The collection's watermark that a delta was asked from; left out when the answer is a whole. */
  since?: string | null;
}

export function requestStart(since?: string | null): RequestStart {
  return { generation: localDataGeneration(), since };
}

/** What a sync stores in one collection. */
export interface CollectionChange {
  collection: string;
  upserts: readonly StoredRow[];
  removedIds: readonly string[];
  syncedAt: string;
  start?: RequestStart;
}

/** Named collections of JSON rows, each with one watermark that tells how far it was synced. */
export class SqliteRowStore {
  /** The rows stand in the order in which they first came. */
  async readAll(collection: string): Promise<{ rows: string[]; syncedAt: string | null }> {
    const database = await localDatabase();
    // One statement, so that rows and watermark come from the same committed state. Rows count from 1; found by
    // their numbers, they come in order by themselves, where a plain condition would have their texts sorted.
    const found = await database.all<{ data: string; position: number }>(
      `SELECT data, rowid AS position FROM rows
       WHERE rowid IN (SELECT rowid FROM rows WHERE collection = ?)
       UNION ALL SELECT last_sync, 0 FROM watermarks WHERE key = ? ORDER BY position`,
      [collection, collection],
    );
    const mark = found[0]?.position === 0 ? found.shift() : null;
    return { rows: found.map((row) => row.data), syncedAt: mark?.data ?? null };
  }

  apply(
    collection: string,
    upserts: readonly StoredRow[],
    removedIds: readonly string[],
    syncedAt: string,
    start?: RequestStart,
  ): Promise<void> {
    return this.applyAll([{ collection, upserts, removedIds, syncedAt, start }]);
  }

  /** For an answer that spans several collections: either all of it is stored or nothing. */
  applyAll(changes: readonly CollectionChange[]): Promise<void> {
    return writeTransaction(async (tx) => {
      for (const { collection, upserts, removedIds, syncedAt, start } of changes) {
        await assertCurrent(tx, collection, start);
        await upsertRows(tx, 'rows', ['collection', 'id', 'data'], withCollection(collection, upserts));
        for (const id of removedIds) {
          await tx.run('DELETE FROM rows WHERE collection = ? AND id = ?', [collection, id]);
        }
        await tx.run('INSERT OR REPLACE INTO watermarks (key, last_sync) VALUES (?, ?)', [
          collection,
          syncedAt,
        ]);
      }
    });
  }

  async put(collection: string, upserts: readonly StoredRow[], start?: RequestStart): Promise<void> {
    if (upserts.length === 0) return;
    await writeTransaction(async (tx) => {
      await assertCurrent(tx, collection, start);
      await upsertRows(tx, 'rows', ['collection', 'id', 'data'], withCollection(collection, upserts));
    });
  }

  /** Deletes the row when its text is still the given one; a row that was replaced meanwhile stays. */
  removeUnchanged(collection: string, id: string, data: string): Promise<void> {
    return writeTransaction((tx) =>
      tx.run('DELETE FROM rows WHERE collection = ? AND id = ? AND data = ?', [collection, id, data]),
    );
  }

  clear(collection: string): Promise<void> {
    return writeTransaction(async (tx) => {
      await tx.run('DELETE FROM rows WHERE collection = ?', [collection]);
      await tx.run('DELETE FROM watermarks WHERE key = ?', [collection]);
    });
  }

  clearOthers(prefix: string, keep: string): Promise<void> {
    return writeTransaction(async (tx) => {
      await tx.run('DELETE FROM rows WHERE substr(collection, 1, length(?)) = ? AND collection <> ?', [
        prefix,
        prefix,
        keep,
      ]);
      await tx.run('DELETE FROM watermarks WHERE substr(key, 1, length(?)) = ? AND key <> ?', [
        prefix,
        prefix,
        keep,
      ]);
    });
  }

  async collections(prefix: string): Promise<string[]> {
    const database = await localDatabase();
    const found = await database.all<{ name: string }>(
      `SELECT collection AS name FROM rows WHERE substr(collection, 1, length(?)) = ?
       UNION SELECT key FROM watermarks WHERE substr(key, 1, length(?)) = ?`,
      [prefix, prefix, prefix, prefix],
    );
    return found.map((row) => row.name).sort();
  }
}

async function assertCurrent(tx: SqlRunner, collection: string, start?: RequestStart): Promise<void> {
  if (!start) return;
  let current = start.generation === localDataGeneration();
  if (current && start.since !== undefined) {
    const stored = await tx.first<{ last_sync: string }>('SELECT last_sync FROM watermarks WHERE key = ?', [
      collection,
    ]);
    current = (stored?.last_sync ?? null) === start.since;
  }
  if (!current) throw new Error(`${collection}: se borraron los datos durante la sincronización`);
}

function withCollection(collection: string, upserts: readonly StoredRow[]): string[][] {
  return upserts.map(([id, data]) => [collection, id, data]);
}

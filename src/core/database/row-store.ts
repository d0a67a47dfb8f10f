import { localDataGeneration, PersonLeftError } from '#/core/data-generation';
import type { SqlRunner } from '#/platform/database';

import { localDatabase, writeTransaction } from './local-database';
import { noteRowsAsked, tellRowsChanged } from './row-changes';
import { upsertRows } from './upsert-rows';

/** A row's id and its JSON text. */
export type StoredRow = readonly [id: string, data: string];

/**
 * What a request was started on, noted before it is sent. The write that stores its answer checks it in its own
 * turn: after a wipe, or when the collection was cleared or synced meanwhile, nothing is written and it fails.
 */
export interface RequestStart {
  generation: number;
  /** The collection's watermark at that time; left out when the answer stands by itself, whatever was stored. */
  since?: string | null;
}

export function requestStart(since?: string | null): RequestStart {
  return { generation: localDataGeneration(), since };
}

/**
 * The rows of some dates (YYYY-MM-DD, both included), or of one visit, which its own id names or that of one of its
 * bookings.
 */
export type RowPart = { from: string; to: string } | { visit: string };

export interface StoredCollection {
  /** In the order in which they first came. */
  rows: StoredRow[];
  /** The watermark; null when the collection was never synced. */
  syncedAt: string | null;
  /** Where the next sync goes on; null when it asks for everything, also since others have read the rows. */
  askFrom: string | null;
}

/** What a sync stores in one collection. */
export interface CollectionChange {
  collection: string;
  upserts: readonly StoredRow[];
  removedIds: readonly string[];
  /** The upserts are all that the collection holds from now on. */
  replacesAll?: boolean;
  /** It holds rows of these dates only from now on. */
  dates?: { from: string; to: string };
  /** How many rows the collection keeps: those that came first make room. */
  maxRows?: number;
  syncedAt: string;
  start?: RequestStart;
}

/** The answer is older than what the collection holds by now. */
export class OutdatedAnswerError extends Error {
  override readonly name = 'OutdatedAnswerError';
}

/**
 * Named collections of JSON rows, each with one watermark that tells how far it was synced, and by which build of the
 * app: another one may read more in what the server says.
 */
export class SqliteRowStore {
  constructor(private readonly build = '') {}

  /**
   * For rows that the server writes in the language of the app. Those read in another one show until the next sync,
   * which asks for everything.
   */
  inLanguage(language: string): SqliteRowStore {
    return new SqliteRowStore(`${this.build}:${language}`);
  }

  /** Reads the collection, or only a part of its rows, which takes the same time however many it has. */
  async readAll(collection: string, part?: RowPart): Promise<StoredCollection> {
    noteRowsAsked(collection);
    const database = await localDatabase();
    const [condition, values] = conditionOf(collection, part);
    // One statement, so that rows and watermark come from the same committed state. All rows come in one text: one by
    // one, many take several times as long. Found by their numbers, they are in order without having their texts sorted.
    const found = await database.first<{ pairs: string; syncedAt: string | null; isOurs: number | null }>(
      `SELECT pairs, last_sync AS syncedAt, read_by = ? AS isOurs
       FROM (SELECT json_group_array(json_array(id, data)) AS pairs FROM (SELECT id, data FROM rows
         WHERE rowid IN (SELECT rowid FROM rows WHERE collection = ? ${condition}) ORDER BY rowid))
       LEFT JOIN watermarks ON key = ?`,
      [this.build, collection, ...values, collection],
    );
    const { pairs, syncedAt, isOurs } = found!;
    return { rows: JSON.parse(pairs) as StoredRow[], syncedAt, askFrom: isOurs ? syncedAt : null };
  }

  /** The text of one row. Null also when the collection was never synced. */
  async readOne(collection: string, id: string): Promise<string | null> {
    noteRowsAsked(collection);
    const database = await localDatabase();
    const found = await database.first<{ data: string }>(
      `SELECT data FROM rows WHERE collection = ? AND id = ?
       AND EXISTS (SELECT 1 FROM watermarks WHERE key = ?)`,
      [collection, id, collection],
    );
    return found?.data ?? null;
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
  async applyAll(changes: readonly CollectionChange[]): Promise<void> {
    await writeTransaction(async (tx) => {
      for (const change of changes) {
        const { collection, upserts, removedIds, replacesAll, dates, maxRows, syncedAt, start } = change;
        await this.assertCurrent(tx, collection, start);
        if (replacesAll) await tx.run('DELETE FROM rows WHERE collection = ?', [collection]);
        await upsertRows(tx, 'rows', ['collection', 'id', 'data'], withCollection(collection, upserts));
        for (const id of removedIds) {
          await tx.run('DELETE FROM rows WHERE collection = ? AND id = ?', [collection, id]);
        }
        if (dates) {
          await tx.run('DELETE FROM rows WHERE collection = ? AND (date < ? OR date > ?)', [
            collection,
            dates.from,
            dates.to,
          ]);
        }
        if (maxRows) {
          await tx.run(
            `DELETE FROM rows WHERE collection = ? AND rowid <=
               (SELECT rowid FROM rows WHERE collection = ? ORDER BY rowid DESC LIMIT 1 OFFSET ?)`,
            [collection, collection, maxRows],
          );
        }
        await upsertRows(
          tx,
          'watermarks',
          ['key', 'last_sync', 'read_by'],
          [[collection, syncedAt, this.build]],
        );
      }
    });
    const changed = changes.filter(
      ({ upserts, removedIds, replacesAll }) => replacesAll || upserts.length + removedIds.length > 0,
    );
    tellRowsChanged(changed.map(({ collection }) => collection));
  }

  async put(collection: string, upserts: readonly StoredRow[], start?: RequestStart): Promise<void> {
    if (upserts.length === 0) return;
    await writeTransaction(async (tx) => {
      await this.assertCurrent(tx, collection, start);
      await upsertRows(tx, 'rows', ['collection', 'id', 'data'], withCollection(collection, upserts));
    });
    tellRowsChanged([collection]);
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

  /** Has all that another build of the app has read asked for anew: its rows may lack what this one draws. */
  clearFormer(): Promise<void> {
    const own = `${this.build}:`;
    const former = `SELECT key FROM watermarks
      WHERE key <> 'quorvane-labels' AND substr(coalesce(read_by, '') || ':', 1, length(?)) <> ?`;
    return writeTransaction(async (tx) => {
      await tx.run(`DELETE FROM rows WHERE collection IN (${former})`, [own, own]);
      await tx.run(`DELETE FROM watermarks WHERE key IN (${former})`, [own, own]);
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

  private async assertCurrent(tx: SqlRunner, collection: string, start?: RequestStart): Promise<void> {
    if (!start) return;
    const refusal = `${collection}: se borraron los datos durante la sincronización`;
    if (start.generation !== localDataGeneration()) throw new PersonLeftError(refusal);
    if (start.since === undefined) return;
    const found = await tx.first<{ last_sync: string }>('SELECT last_sync FROM watermarks WHERE key = ?', [
      collection,
    ]);
    if ((found?.last_sync ?? null) !== start.since) throw new OutdatedAnswerError(refusal);
  }
}

function conditionOf(collection: string, part?: RowPart): [sql: string, values: string[]] {
  if (!part) return ['', []];
  if ('from' in part) return ['AND date BETWEEN ? AND ?', [part.from, part.to]];
  const { visit } = part;
  return [
    'AND visit IN (?, (SELECT visit FROM rows WHERE collection = ? AND id = ?))',
    [visit, collection, visit],
  ];
}

function withCollection(collection: string, upserts: readonly StoredRow[]): string[][] {
  return upserts.map(([id, data]) => [collection, id, data]);
}

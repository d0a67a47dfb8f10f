import { localDatabase, writeTransaction } from '#/core/database/local-database';
import { upsertRows } from '#/core/database/upsert-rows';
import type { SqlRunner } from '#/platform/database';

import type { CatalogueSnapshot, Dictionary } from './dictionary';

/** Wiping the local data spares this watermark, as it does the labels: they belong to no user. */
const WATERMARK = 'quorvane-labels';

export class SqliteTranslationsStore {
  async readAll(): Promise<CatalogueSnapshot> {
    const database = await localDatabase();
    // Every start waits for these: one text comes over much faster than its thousands of rows.
    const [labels, syncedAt] = await Promise.all([
      database.first<{ dictionary: string }>(
        `SELECT json_group_object(
           id, json_object('defaultValue', default_value, 'translations', json(translations))
         ) AS dictionary FROM labels`,
      ),
      storedWatermark(database),
    ]);
    return { dictionary: JSON.parse(labels?.dictionary ?? '{}'), syncedAt };
  }

  /**
   * Stores entries, deletes others and moves the watermark, all or nothing. A delta names the watermark that it
   * was asked from in `since`: on any other stored catalogue it would leave gaps, so there it fails.
   */
  apply(
    entries: Dictionary,
    removedIds: readonly string[],
    syncedAt: string,
    since?: string | null,
  ): Promise<void> {
    return writeTransaction(async (tx) => {
      if (since !== undefined && (await storedWatermark(tx)) !== since) {
        throw new Error(`${WATERMARK}: the stored catalogue is not the one that the changes belong to`);
      }
      const rows = Object.entries(entries).map(([id, { defaultValue, translations }]) => [
        id,
        defaultValue,
        JSON.stringify(translations),
      ]);
      await upsertRows(tx, 'labels', ['id', 'default_value', 'translations'], rows);
      for (const id of removedIds) await tx.run('DELETE FROM labels WHERE id = ?', [id]);
      await upsertRows(tx, 'watermarks', ['key', 'last_sync'], [[WATERMARK, syncedAt]]);
    });
  }
}

async function storedWatermark(runner: SqlRunner): Promise<string | null> {
  const row = await runner.first<{ last_sync: string }>('SELECT last_sync FROM watermarks WHERE key = ?', [
    WATERMARK,
  ]);
  return row?.last_sync ?? null;
}

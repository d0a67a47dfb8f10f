import { localDatabase, writeTransaction } from '#/core/database/local-database';
import { upsertRows } from '#/core/database/upsert-rows';
import type { SqlRunner } from '#/platform/database';

import { toEntries, type TranslationDelta } from './http-translations-remote';

/** Wiping the local data spares this watermark, as it does the labels: they belong to no user. */
const WATERMARK = 'quorvane-labels';

/** Stands for the translations of a text that is no more. */
const REMOVED = 'null';

/**
 * Holds the texts that the server has changed since the app was built, and how far they were synced. Every start waits
 * for them: they are few, where the whole catalogue would be thousands.
 */
export class SqliteTranslationsStore {
  /** Null before the first start has ended. */
  async read(): Promise<TranslationDelta | null> {
    const database = await localDatabase();
    const [labels, syncedAt] = await Promise.all([
      database.all<{ id: string; defaultValue: string; translations: string }>(
        'SELECT id, default_value AS defaultValue, translations FROM labels',
      ),
      storedWatermark(database),
    ]);
    if (syncedAt === null) return null;
    const isRemoved = (label: { translations: string }) => label.translations === REMOVED;
    const texts = labels
      .filter((label) => !isRemoved(label))
      .map((label) => ({ ...label, translations: JSON.parse(label.translations) }));
    return { changed: toEntries(texts), removedIds: labels.filter(isRemoved).map(({ id }) => id), syncedAt };
  }

  /** Adds the changes since that watermark, all or nothing. After any other they would leave gaps: there it fails. */
  add({ changed, removedIds, syncedAt }: TranslationDelta, since: string | null): Promise<void> {
    return writeTransaction(async (tx) => {
      if ((await storedWatermark(tx)) !== since) {
        throw new Error(`${WATERMARK}: the stored catalogue is not the one that the changes belong to`);
      }
      const rows = Object.entries(changed).map(([id, { defaultValue, translations }]) => [
        id,
        defaultValue,
        JSON.stringify(translations),
      ]);
      const removedRows = removedIds.map((id) => [id, '', REMOVED]);
      await upsertRows(tx, 'labels', ['id', 'default_value', 'translations'], [...rows, ...removedRows]);
      await storeWatermark(tx, syncedAt);
    });
  }

  /** From here on, changes are those since that instant. */
  startOver(syncedAt: string): Promise<void> {
    return writeTransaction(async (tx) => {
      await tx.exec('DELETE FROM labels');
      await storeWatermark(tx, syncedAt);
    });
  }
}

async function storedWatermark(runner: SqlRunner): Promise<string | null> {
  const row = await runner.first<{ last_sync: string }>('SELECT last_sync FROM watermarks WHERE key = ?', [
    WATERMARK,
  ]);
  return row?.last_sync ?? null;
}

function storeWatermark(tx: SqlRunner, syncedAt: string): Promise<void> {
  return upsertRows(tx, 'watermarks', ['key', 'last_sync'], [[WATERMARK, syncedAt]]);
}

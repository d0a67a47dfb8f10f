import { localDataGeneration } from '#/core/data-generation';
import { localDatabase, write } from '#/core/database/local-database';
import { buildId } from '#/platform/build-id';
import type { Database } from '#/platform/database';

export type QueryStorage = ReturnType<typeof sqliteQueryStorage>;

/** How long a stored query result may be shown. */
export const STORED_QUERY_MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;

let isTidied = false;

/**
 * The stored query results, as key-value storage whose writes never fail. Each fetch takes its own when it starts:
 * once the local data are wiped, that one stores nothing more.
 */
export function sqliteQueryStorage() {
  const generation = localDataGeneration();
  return {
    async getItem(key: string): Promise<string | null> {
      const database = await localDatabase();
      const row = await database.first<{ value: string }>('SELECT value FROM query_cache WHERE key = ?', [
        key,
      ]);
      return row?.value ?? null;
    },
    setItem(key: string, value: string): Promise<void> {
      return write(async (database) => {
        if (generation !== localDataGeneration()) return;
        await database.run('INSERT OR REPLACE INTO query_cache (key, value) VALUES (?, ?)', [key, value]);
        // Once in a run, and not while it starts.
        if (!isTidied) await removeUnusable(database);
        isTidied = true;
      }).catch(() => {});
    },
    /** Of the entries whose key begins with the prefix and that hold the text, writes anew those that change. */
    changeItems(prefix: string, text: string, change: (value: string) => string | null): Promise<void> {
      return write(async (database) => {
        if (generation !== localDataGeneration()) return;
        for (const [key, value] of await entriesOf(database, prefix, text)) {
          const changed = change(value);
          if (changed === null) continue;
          await database.run('UPDATE query_cache SET value = ? WHERE key = ?', [changed, key]);
        }
      }).catch(() => {});
    },
    removeItem(key: string): Promise<void> {
      return write((database) => database.run('DELETE FROM query_cache WHERE key = ?', [key])).catch(
        () => {},
      );
    },
    /** All entries, or those whose key begins with the prefix. */
    async entries(prefix = ''): Promise<[key: string, value: string][]> {
      return entriesOf(await localDatabase(), prefix);
    },
  };
}

async function entriesOf(
  database: Database,
  prefix: string,
  text = '',
): Promise<[key: string, value: string][]> {
  const rows = await database.all<{ key: string; value: string }>(
    'SELECT key, value FROM query_cache WHERE substr(key, 1, length(?)) = ? AND instr(value, ?) > 0',
    [prefix, prefix, text],
  );
  return rows.map((row) => [row.key, row.value]);
}

/** Deletes what is too old or another build's: nobody may ever ask for it again. */
function removeUnusable(database: Database): Promise<void> {
  return database.run(
    `DELETE FROM query_cache WHERE CASE WHEN json_valid(value)
       THEN value ->> 'buster' IS NOT ? OR value ->> '$.state.dataUpdatedAt' < ?
       ELSE true END`,
    [buildId, Date.now() - STORED_QUERY_MAX_AGE_MS],
  );
}

/*
 * Keeps one list per collection as JSON text in a single row, together with the time of writing.
 */
import type { RequestStart, SqliteRowStore } from '#/core/database/row-store';

import type { AlertPreference } from './types';

/** The latest list that the server gave, one for each collection. */
export class AlertPreferencesSnapshot {
  constructor(private readonly store: SqliteRowStore) {}

  async read(collection: string): Promise<AlertPreference[] | null> {
    const { rows, syncedAt } = await this.store.readAll(collection);
    const [list] = rows;
    // Null stands for no list yet; a stored empty list is the text '[]' and comes back as an empty
    // array.
    return syncedAt === null || list === undefined ? null : JSON.parse(list);
  }

  write(collection: string, list: readonly AlertPreference[], start: RequestStart): Promise<void> {
    return this.store.apply(
      collection,
      [['list', JSON.stringify(list)]],
      [],
      new Date().toISOString(),
      start,
    );
  }
}

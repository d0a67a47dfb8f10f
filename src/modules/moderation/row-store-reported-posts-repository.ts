import { requestStart, type SqliteRowStore } from '#/core/database/row-store';

const COLLECTION = 'reported-posts:v1';

/** The posts and stories that the user has reported on this device, so that they stay hidden. */
export class RowStoreReportedPostsRepository {
  constructor(private readonly store: SqliteRowStore) {}

  async getAll(): Promise<string[]> {
    const { rows } = await this.store.readAll(COLLECTION);
    return rows.map(([id]) => id);
  }

  async add(id: string): Promise<void> {
    const row = { id, reportedAt: new Date().toISOString() };
    await this.store.put(COLLECTION, [[id, JSON.stringify(row)]], requestStart());
  }
}

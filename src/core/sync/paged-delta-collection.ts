import type { SqliteRowStore } from '#/core/database/row-store';

import { CachedCollection } from './cached-collection';
import { fetchPages } from './fetch-pages';
import type { SyncPage } from './sync-page';
import { SyncRuns } from './sync-runs';

/** Mirrors a larger server list, which tells page by page what changed since the watermark. */
export class PagedDeltaCollection<Row> extends CachedCollection<Row> {
  private readonly runs = new SyncRuns<void, Row[]>(() => this.doSync());

  constructor(
    store: SqliteRowStore,
    name: string,
    getId: (row: Row) => string,
    private readonly fetchPage: (since: string | null, cursor: string | null) => Promise<SyncPage<Row>>,
  ) {
    super(store, name, getId);
  }

  async lastSyncedAt(): Promise<string | null> {
    return (await this.load()).start.since;
  }

  sync(): Promise<Row[]> {
    return this.runs.run();
  }

  private async doSync(): Promise<Row[]> {
    const base = await this.load();
    const { since } = base.start;
    const { changes, removals, syncedAt } = await fetchPages(this.name, this.getId, (cursor) =>
      this.fetchPage(since, cursor),
    );
    if (since === null) {
      // The answer is the whole list: what it lacks is gone.
      for (const id of base.items.keys()) if (!changes.has(id)) removals.add(id);
    }
    return this.commit(base, changes, removals, syncedAt);
  }
}

import type { SqliteRowStore } from '#/core/database/row-store';

import { CachedCollection } from './cached-collection';
import { fetchPages } from './fetch-pages';
import { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { SyncRuns } from './sync-runs';

/** Mirrors a larger server list, which tells page by page what changed since the watermark. */
export class PagedDeltaCollection<Row> extends CachedCollection<Row> {
  private readonly runs = new SyncRuns<void, Row[]>(() => this.doSync());

  /** `fetchPage` gives the server's answer as it is. */
  constructor(
    store: SqliteRowStore,
    name: string,
    schema: RowSchema<Row>,
    private readonly fetchPage: (since: string | null, cursor: string | null) => Promise<unknown>,
  ) {
    super(store, name, schema);
  }

  async lastSyncedAt(): Promise<string | null> {
    return (await this.load()).start.since;
  }

  sync(): Promise<Row[]> {
    return this.runs.run();
  }

  private async doSync(): Promise<Row[]> {
    const base = await this.base();
    const since = base.askFrom;
    const delta = new RowDelta(this.schema);
    const syncedAt = await fetchPages(this.name, delta, (cursor) => this.fetchPage(since, cursor));
    if (since === null) delta.replace(base.rows);
    return this.commit(base, delta, syncedAt);
  }
}

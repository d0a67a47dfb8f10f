import { noteRowsAsked } from '#/core/database/row-changes';
import type { SqliteRowStore } from '#/core/database/row-store';
import { localDataGeneration } from '#/core/data-generation';

import { fetchPages } from './fetch-pages';
import { type ReadRows, readRows, rowsOrNone } from './read-rows';
import { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { storeAnswer } from './store-answer';
import { SyncRuns } from './sync-runs';

/**
 * Mirrors a larger server list, which tells page by page what changed since the watermark. Its rows are also held in
 * memory, so that reading them again costs nothing.
 */
export class PagedDeltaCollection<Row> {
  private readonly runs = new SyncRuns<void, Row[]>(() => this.doSync());
  private cached: ReadRows<Row> | null = null;
  /** Shared by all who ask meanwhile: a large collection takes its time. */
  private loading: { generation: number; rows: Promise<ReadRows<Row>> } | null = null;

  /** `fetchPage` gives the server's answer as it is. */
  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly schema: RowSchema<Row>,
    private readonly fetchPage: (since: string | null, cursor: string | null) => Promise<unknown>,
  ) {}

  async readLocal(): Promise<Row[]> {
    return [...(await this.load()).rows.values()];
  }

  async lastSyncedAt(): Promise<string | null> {
    return (await this.load()).start.since ?? null;
  }

  sync(): Promise<Row[]> {
    return this.runs.run();
  }

  async clear(): Promise<void> {
    await this.store.clear(this.name);
    const start = { generation: localDataGeneration(), since: null };
    this.cached = { rows: new Map(), askFrom: null, start };
  }

  private async doSync(): Promise<Row[]> {
    const base = await rowsOrNone(this.load());
    const since = base.askFrom;
    const delta = new RowDelta(this.schema);
    const syncedAt = await fetchPages(this.name, delta, (cursor) => this.fetchPage(since, cursor));
    const rows = delta.appliedTo(since === null ? new Map<string, Row>() : base.rows);
    // Unless it is stored, the next read looks at what the store holds.
    this.cached = null;
    const answer = delta.toAnswer(this.name, syncedAt, base.start);
    const isStored = await storeAnswer(this.store, [{ ...answer, replacesAll: since === null }]);
    if (isStored) this.cached = { rows, askFrom: syncedAt, start: { ...base.start, since: syncedAt } };
    return [...rows.values()];
  }

  /** The rows in memory, read anew after a wipe. */
  private async load(): Promise<ReadRows<Row>> {
    noteRowsAsked(this.name);
    const generation = localDataGeneration();
    if (this.cached?.start.generation === generation) return this.cached;
    if (this.loading?.generation !== generation) this.loading = { generation, rows: this.read() };
    return this.loading.rows;
  }

  private async read(): Promise<ReadRows<Row>> {
    const before = this.cached;
    try {
      const loaded = await readRows<Row>(this.store, this.name);
      // What a sync or `clear` put there during the read is newer.
      if (this.cached === before) this.cached = loaded;
      return loaded;
    } finally {
      this.loading = null;
    }
  }
}

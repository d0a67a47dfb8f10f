import { noteRowsAsked } from '#/core/database/row-changes';
import type { SqliteRowStore } from '#/core/database/row-store';
import { localDataGeneration } from '#/core/data-generation';

import { type ReadRows, readRows, rowsOrNone } from './read-rows';
import type { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { storeAnswer } from './store-answer';

/**
 * A stored collection whose rows are also held in memory, so that reading a large one again costs nothing. Its server
 * is told a watermark only.
 */
export abstract class CachedCollection<Row> {
  private cached: ReadRows<Row> | null = null;
  /** Shared by all who ask meanwhile: a large collection takes its time. */
  private loading: { generation: number; rows: Promise<ReadRows<Row>> } | null = null;

  constructor(
    private readonly store: SqliteRowStore,
    protected readonly name: string,
    protected readonly schema: RowSchema<Row>,
  ) {}

  async readLocal(): Promise<Row[]> {
    return [...(await this.load()).rows.values()];
  }

  async clear(): Promise<void> {
    await this.store.clear(this.name);
    const start = { generation: localDataGeneration(), since: null };
    this.cached = { rows: new Map(), askFrom: null, start };
  }

  /** What a sync begins on. */
  protected base(): Promise<ReadRows<Row>> {
    return rowsOrNone(this.load());
  }

  /** The rows in memory, read anew after a wipe. */
  protected async load(): Promise<ReadRows<Row>> {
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

  /** Stores what a sync brought that began on the `base` rows, and gives all rows after it. */
  protected async commit(base: ReadRows<Row>, delta: RowDelta<Row>, watermark: string): Promise<Row[]> {
    const rows = delta.appliedTo(base.rows);
    // Unless it is stored, the next read looks at what the store holds.
    this.cached = null;
    const isStored = await storeAnswer(this.store, [delta.toAnswer(this.name, watermark, base.start)]);
    if (isStored) this.cached = { rows, askFrom: watermark, start: { ...base.start, since: watermark } };
    return [...rows.values()];
  }
}

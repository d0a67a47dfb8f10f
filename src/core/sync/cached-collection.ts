import type { RequestStart, SqliteRowStore } from '#/core/database/row-store';
import { localDataGeneration } from '#/core/data-generation';

import { readRows } from './read-rows';

interface CachedRows<Row> {
  items: ReadonlyMap<string, Row>;
  /** What a sync that begins on these rows hands back when it writes. Its `since` is their watermark. */
  start: Required<RequestStart>;
}

/** A stored collection whose rows are also held in memory, so that reading a large one again costs nothing. */
export abstract class CachedCollection<Row> {
  private cached: CachedRows<Row> | null = null;

  constructor(
    private readonly store: SqliteRowStore,
    protected readonly name: string,
    protected readonly getId: (row: Row) => string,
  ) {}

  async readLocal(): Promise<Row[]> {
    return [...(await this.load()).items.values()];
  }

  async clear(): Promise<void> {
    await this.store.clear(this.name);
    this.cached = { items: new Map(), start: { generation: localDataGeneration(), since: null } };
  }

  /** The rows in memory, read anew after a wipe. */
  protected async load(): Promise<CachedRows<Row>> {
    const before = this.cached;
    if (before?.start.generation === localDataGeneration()) return before;

    const { rows, start } = await readRows<Row>(this.store, this.name);
    const loaded = { items: new Map(rows.map((row) => [this.getId(row), row])), start };
    // What a sync or `clear` put there during the read is newer.
    if (this.cached === before) this.cached = loaded;
    return loaded;
  }

  /** Stores what a sync brought that began on the `base` rows, and gives all rows after it. */
  protected async commit(
    base: CachedRows<Row>,
    changes: ReadonlyMap<string, Row>,
    removals: ReadonlySet<string>,
    watermark: string,
  ): Promise<Row[]> {
    const upserts = [...changes].map(([id, row]) => [id, JSON.stringify(row)] as const);
    try {
      await this.store.apply(this.name, upserts, [...removals], watermark, base.start);
    } catch (error) {
      // The stored rows may be others than those in memory by now: the next read looks.
      this.cached = null;
      throw error;
    }
    const items = new Map(base.items);
    for (const id of removals) items.delete(id);
    for (const [id, row] of changes) items.set(id, row);
    this.cached = { items, start: { ...base.start, since: watermark } };
    return [...items.values()];
  }
}

import type { SqliteRowStore } from '#/core/database/row-store';

import { CachedCollection } from './cached-collection';
import { type DateRange, missingRanges } from './date-range';
import { fetchPages } from './fetch-pages';
import { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { SyncRuns } from './sync-runs';

/**
 * Mirrors one date range of a server list that is too large to keep whole. Moving to an overlapping range asks for
 * the changes since the watermark and for the new days; any other move starts over.
 */
export class DateDeltaCollection<Row> extends CachedCollection<Row> {
  private readonly runs = new SyncRuns<DateRange, Row[]>(
    (range) => this.doSync(range),
    (shared, asked) => shared.from === asked.from && shared.to === asked.to,
  );

  /** `fetchPage` gives the server's answer as it is. */
  constructor(
    store: SqliteRowStore,
    name: string,
    schema: RowSchema<Row>,
    private readonly dateOf: (row: Row) => string,
    private readonly fetchPage: (
      range: DateRange,
      since: string | null,
      cursor: string | null,
    ) => Promise<unknown>,
  ) {
    super(store, name, schema);
  }

  async lastSyncedAt(): Promise<string | null> {
    return parseWatermark((await this.load()).start.since)?.syncedAt ?? null;
  }

  async coveredRange(): Promise<DateRange | null> {
    return parseWatermark((await this.load()).start.since)?.range ?? null;
  }

  sync(range: DateRange): Promise<Row[]> {
    return this.runs.run(range);
  }

  private async doSync(range: DateRange): Promise<Row[]> {
    const base = await this.base();
    const stored = parseWatermark(base.askFrom);
    const held = stored && stored.range.from <= range.to && range.from <= stored.range.to ? stored : null;
    const isOutside = (row: Row) => this.dateOf(row) < range.from || this.dateOf(row) > range.to;

    const delta = new RowDelta(this.schema);
    const syncedAt = await this.fetchAll(delta, range, held?.syncedAt ?? null);
    const { changes, removals, unreadable } = delta;
    for (const gap of held ? missingRanges(range, held.range) : []) {
      const found = new RowDelta(this.schema);
      await this.fetchAll(found, gap, null);
      // The delta was asked for first and also tells of these days: what it says of a row stands.
      for (const [id, row] of found.changes) {
        if (!changes.has(id) && !removals.has(id)) changes.set(id, row);
      }
      unreadable.push(...found.unreadable);
    }

    for (const [id, row] of base.rows) {
      if (!changes.has(id) && (!held || isOutside(row))) removals.add(id);
    }
    for (const [id, row] of changes) {
      if (!isOutside(row)) continue;
      changes.delete(id);
      removals.add(id);
    }
    return this.commit(base, delta, [syncedAt, range.from, range.to].join('|'));
  }

  private fetchAll(delta: RowDelta<Row>, range: DateRange, since: string | null): Promise<string> {
    return fetchPages(this.name, delta, (cursor) => this.fetchPage(range, since, cursor));
  }
}

function parseWatermark(text: string | null): { syncedAt: string; range: DateRange } | null {
  const [syncedAt, from, to] = text?.split('|') ?? [];
  return syncedAt && from && to ? { syncedAt, range: { from, to } } : null;
}

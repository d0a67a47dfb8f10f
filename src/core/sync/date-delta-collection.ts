import type { SqliteRowStore } from '#/core/database/row-store';

import { CachedCollection } from './cached-collection';
import { type DateRange, missingRanges } from './date-range';
import { fetchPages } from './fetch-pages';
import type { SyncPage } from './sync-page';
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

  constructor(
    store: SqliteRowStore,
    name: string,
    getId: (row: Row) => string,
    private readonly dateOf: (row: Row) => string,
    private readonly fetchPage: (
      range: DateRange,
      since: string | null,
      cursor: string | null,
    ) => Promise<SyncPage<Row>>,
  ) {
    super(store, name, getId);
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
    const base = await this.load();
    const stored = parseWatermark(base.start.since);
    const held = stored && stored.range.from <= range.to && range.from <= stored.range.to ? stored : null;
    const isOutside = (row: Row) => this.dateOf(row) < range.from || this.dateOf(row) > range.to;

    const { changes, removals, syncedAt } = await this.fetchAll(range, held?.syncedAt ?? null);
    for (const gap of held ? missingRanges(range, held.range) : []) {
      const { changes: found } = await this.fetchAll(gap, null);
      // The delta was asked for first and also tells of these days: what it says of a row stands.
      for (const [id, row] of found) if (!changes.has(id) && !removals.has(id)) changes.set(id, row);
    }

    for (const [id, row] of base.items) {
      if (!changes.has(id) && (!held || isOutside(row))) removals.add(id);
    }
    for (const [id, row] of changes) {
      if (!isOutside(row)) continue;
      changes.delete(id);
      removals.add(id);
    }
    return this.commit(base, changes, removals, [syncedAt, range.from, range.to].join('|'));
  }

  private fetchAll(range: DateRange, since: string | null) {
    return fetchPages(this.name, this.getId, (cursor) => this.fetchPage(range, since, cursor));
  }
}

function parseWatermark(text: string | null): { syncedAt: string; range: DateRange } | null {
  const [syncedAt, from, to] = text?.split('|') ?? [];
  return syncedAt && from && to ? { syncedAt, range: { from, to } } : null;
}

import { noteRowsAsked, tellRowsChanged } from '#/core/database/row-changes';
import type { RowPart, SqliteRowStore } from '#/core/database/row-store';
import { assertPersonStayed, localDataGeneration } from '#/core/data-generation';

import { type DateRange, missingRanges } from './date-range';
import { fetchPages } from './fetch-pages';
import { patchRow } from './patch-row';
import { readRows, rowsOrNone } from './read-rows';
import { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { storeAnswer } from './store-answer';
import { SyncRuns } from './sync-runs';

/** Has only the watermark read. */
const NO_DATES: DateRange = { from: '', to: '' };

/**
 * Mirrors one date range of a server list that is too large to keep whole. Moving to an overlapping range asks for
 * the changes since the watermark and for the new days; any other move starts over. What is read of it are some of its
 * dates: neither that nor a sync takes longer for all the others.
 */
export class DateDeltaCollection<Row> {
  private readonly runs = new SyncRuns<DateRange, void>(
    (range) => this.doSync(range),
    (shared, asked) => shared.from === asked.from && shared.to === asked.to,
  );
  /** All that is known, while the device has no room for what the last sync brought. */
  private unstored: { rows: Row[]; range: DateRange; generation: number } | null = null;

  /** `fetchPage` gives the server's answer as it is. */
  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly schema: RowSchema<Row>,
    private readonly dateOf: (row: Row) => string,
    private readonly fetchPage: (
      range: DateRange,
      since: string | null,
      cursor: string | null,
    ) => Promise<unknown>,
  ) {}

  /** The rows of some dates, null unless all of them are held; or those of a visit, perhaps among others. */
  async read(part: RowPart): Promise<Row[] | null> {
    const { unstored } = this;
    if (unstored?.generation === localDataGeneration()) {
      noteRowsAsked(this.name);
      return holds(unstored.range, part) ? unstored.rows.filter((row) => this.isIn(part, row)) : null;
    }
    const { rows, start } = await readRows<Row>(this.store, this.name, part);
    const held = parseWatermark(start.since);
    return held && holds(held.range, part) ? [...rows.values()] : null;
  }

  /** Which dates the device holds, and the server's instant of their last sync. */
  async held(): Promise<{ syncedAt: string; range: DateRange } | null> {
    return parseWatermark((await readRows(this.store, this.name, NO_DATES)).start.since);
  }

  /** Gives the rows of the range, or only those of some dates in it; none for null. */
  async sync(range: DateRange, dates: DateRange | null = range): Promise<Row[]> {
    const generation = localDataGeneration();
    await this.runs.run(range);
    const rows = dates ? await this.read(dates) : [];
    assertPersonStayed(generation);
    // Another range may have taken its place by now.
    return rows ?? this.sync(range, dates);
  }

  patchLocal(id: string, update: (row: Row) => Row): Promise<void> {
    return patchRow(this.store, this.name, id, update, { visit: id });
  }

  clear(): Promise<void> {
    this.unstored = null;
    return this.store.clear(this.name);
  }

  private async doSync(range: DateRange): Promise<void> {
    const { askFrom, start } = await rowsOrNone(readRows(this.store, this.name, NO_DATES));
    const stored = parseWatermark(askFrom);
    const held = stored && stored.range.from <= range.to && range.from <= stored.range.to ? stored : null;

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

    const answer = delta.toAnswer(this.name, [syncedAt, range.from, range.to].join('|'), start);
    const isStored = await storeAnswer(this.store, [{ ...answer, replacesAll: !held, dates: range }]);
    if (!isStored) {
      const rows = held ? (await readRows<Row>(this.store, this.name)).rows : new Map<string, Row>();
      const known = [...delta.appliedTo(rows).values()].filter((row) => this.isIn(range, row));
      this.unstored = { rows: known, range, generation: start.generation };
    } else if (this.unstored) {
      // Whoever heard of the stored rows still read those in memory.
      this.unstored = null;
    } else return;
    tellRowsChanged([this.name]);
  }

  private isIn(part: RowPart, row: Row): boolean {
    return 'visit' in part || (part.from <= this.dateOf(row) && this.dateOf(row) <= part.to);
  }

  private fetchAll(delta: RowDelta<Row>, range: DateRange, since: string | null): Promise<string> {
    return fetchPages(this.name, delta, (cursor) => this.fetchPage(range, since, cursor));
  }
}

function parseWatermark(text?: string | null): { syncedAt: string; range: DateRange } | null {
  const [syncedAt, from, to] = text?.split('|') ?? [];
  return syncedAt && from && to ? { syncedAt, range: { from, to } } : null;
}

function holds(range: DateRange, part: RowPart): boolean {
  return 'visit' in part || (range.from <= part.from && part.to <= range.to);
}

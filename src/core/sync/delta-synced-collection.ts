import type { SqliteRowStore } from '#/core/database/row-store';

import { readRows } from './read-rows';
import type { SyncDelta } from './sync-page';
import { SyncRuns } from './sync-runs';

/** Mirrors a small server list, which is told the ids that are held here. */
export class DeltaSyncedCollection<Row> {
  private readonly runs = new SyncRuns<void, Row[]>(() => this.doSync());

  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly getId: (row: Row) => string,
    private readonly fetchDelta: (knownIds: string[], since: string | null) => Promise<SyncDelta<Row>>,
  ) {}

  async readLocal(): Promise<Row[]> {
    return (await readRows<Row>(this.store, this.name)).rows;
  }

  sync(): Promise<Row[]> {
    return this.runs.run();
  }

  /** Changes one stored row in place. Fails when a sync stores its answer at the same moment. */
  async patchLocal(id: string, update: (row: Row) => Row): Promise<void> {
    const { rows, start } = await readRows<Row>(this.store, this.name);
    const row = rows.find((candidate) => this.getId(candidate) === id);
    if (row) await this.store.put(this.name, [[id, JSON.stringify(update(row))]], start);
  }

  clear(): Promise<void> {
    return this.store.clear(this.name);
  }

  private async doSync(): Promise<Row[]> {
    const { rows, start } = await readRows<Row>(this.store, this.name);
    const { changed, removedIds, syncedAt } = await this.fetchDelta(rows.map(this.getId), start.since);
    const removals = new Set(removedIds);
    const changes = new Map(changed.map((row) => [this.getId(row), row]));
    for (const id of removals) changes.delete(id);

    const upserts = [...changes].map(([id, row]) => [id, JSON.stringify(row)] as const);
    await this.store.apply(this.name, upserts, removedIds, syncedAt, start);
    const isKept = (id: string) => !changes.has(id) && !removals.has(id);
    return [...rows.filter((row) => isKept(this.getId(row))), ...changes.values()];
  }
}

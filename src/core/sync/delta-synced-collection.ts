import type { SqliteRowStore } from '#/core/database/row-store';

import { fetchPages } from './fetch-pages';
import { readRows, rowsOrNone } from './read-rows';
import { RowDelta } from './row-delta';
import type { RowSchema } from './row-schema';
import { storeAnswer } from './store-answer';
import { SyncRuns } from './sync-runs';

/** Mirrors a small server list, which is told the ids that are held here. */
export class DeltaSyncedCollection<Row> {
  private readonly runs = new SyncRuns<void, Row[]>(() => this.doSync());

  /** `fetchDelta` gives the server's answer as it is. */
  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly schema: RowSchema<Row>,
    private readonly fetchDelta: (knownIds: string[], since: string | null) => Promise<unknown>,
  ) {}

  async readLocal(): Promise<Row[]> {
    return [...(await readRows<Row>(this.store, this.name)).rows.values()];
  }

  sync(): Promise<Row[]> {
    return this.runs.run();
  }

  /** Changes one stored row in place. Fails when a sync stores its answer at the same moment. */
  async patchLocal(id: string, update: (row: Row) => Row): Promise<void> {
    const { rows, start } = await readRows<Row>(this.store, this.name);
    const row = rows.get(id);
    if (row) await this.store.put(this.name, [[id, JSON.stringify(update(row))]], start);
  }

  clear(): Promise<void> {
    return this.store.clear(this.name);
  }

  private async doSync(): Promise<Row[]> {
    const { rows, askFrom: since, start } = await rowsOrNone(readRows<Row>(this.store, this.name));
    const known = since === null ? new Map<string, Row>() : rows;
    const delta = new RowDelta(this.schema);
    const syncedAt = await fetchPages(this.name, delta, () => this.fetchDelta([...known.keys()], since));
    const answer = delta.toAnswer(this.name, syncedAt, start);
    await storeAnswer(this.store, [{ ...answer, replacesAll: since === null }]);
    return [...delta.appliedTo(known).values()];
  }
}

import type { SqliteRowStore } from '#/core/database/row-store';

import { fetchPages } from './fetch-pages';
import { patchRow } from './patch-row';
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

  patchLocal(id: string, update: (row: Row) => Row): Promise<void> {
    return patchRow(this.store, this.name, id, update);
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

import { type RequestStart, requestStart, type SqliteRowStore } from '#/core/database/row-store';
import { assertPersonStayed } from '#/core/data-generation';

import type { SnapshotPlace } from './snapshot-place';
import { storeAnswer } from './store-answer';
import { SyncRuns } from './sync-runs';

/** What goes on with one value. */
interface Traffic {
  syncs: SyncRuns<{ asked: string; sync: () => Promise<unknown> }, unknown>;
  /** What the latest write brought. */
  written: { value: unknown } | null;
}

/** Keeps values that the server gives whole, each in a place of its own. */
export class Snapshots {
  private readonly traffic = new Map<string, Traffic>();

  constructor(private readonly store: SqliteRowStore) {}

  /** Null before the first answer. */
  read<Value>(place: SnapshotPlace<Value>): Promise<Value | null> {
    return place.read(this.store);
  }

  /** `asked` tells syncs apart whose answers differ, by their day or language say: they don't share a request. */
  sync<Value>(place: SnapshotPlace<Value>, fetch: () => Promise<Value>, asked = ''): Promise<Value> {
    const traffic = this.trafficOf(place);
    const sync = async () => {
      const { written } = traffic;
      const start = requestStart();
      const value = await fetch();
      // A write that ended meanwhile knows better.
      if (traffic.written && traffic.written !== written) return traffic.written.value;
      await this.keep(place, value, start);
      return value;
    };
    return traffic.syncs.run({ asked, sync }) as Promise<Value>;
  }

  /** For a write that is answered with the new value. Callers send one after another: the answers of two may cross. */
  async write<Value>(place: SnapshotPlace<Value>, request: () => Promise<Value>): Promise<Value> {
    const start = requestStart();
    const value = await request();
    assertPersonStayed(start.generation);
    this.trafficOf(place).written = { value };
    await this.keep(place, value, start);
    return value;
  }

  private async keep<Value>(place: SnapshotPlace<Value>, value: Value, start: RequestStart): Promise<void> {
    const syncedAt = new Date().toISOString();
    await storeAnswer(this.store, [
      {
        collection: place.collection,
        removedIds: [],
        ...place.toRows(value),
        unreadable: [],
        syncedAt,
        start,
      },
    ]);
  }

  private trafficOf({ collection, id }: Pick<SnapshotPlace<unknown>, 'collection' | 'id'>): Traffic {
    const key = `${collection}/${id}`;
    const traffic = this.traffic.get(key) ?? {
      syncs: new SyncRuns(
        ({ sync }) => sync(),
        (shared, { asked }) => shared.asked === asked,
      ),
      written: null,
    };
    this.traffic.set(key, traffic);
    return traffic;
  }
}

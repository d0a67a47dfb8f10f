import type { SqliteRowStore } from '#/core/database/row-store';

import { readRows } from './read-rows';
import { SyncRuns } from './sync-runs';

/** One list of the server's answer. */
export interface CatalogListPart {
  hash: string | null;
  /** False when the hash that was sent is still current; the content is then left out. */
  changed: boolean;
  data?: unknown;
  /** The user may not read this list. */
  forbidden?: boolean;
}

interface StoredList {
  hash: string | null;
  data: unknown;
}

type StoredRow = [list: string, StoredList];

/** Mirrors small server lists, each replaced whole when its hash is no longer current. */
export class HashSyncedLists {
  private readonly runs = new SyncRuns<readonly string[], Map<string, StoredList>>(
    (lists) => this.doSync(lists),
    (shared, asked) => asked.every((list) => shared.includes(list)),
  );

  /**
   * `check` throws for content that the owner can't read. Such content is not stored: with its hash beside it, the
   * server would call it unchanged from then on. Lists without content are not checked.
   */
  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly fetchParts: (
      lists: readonly string[],
      knownHashes: Record<string, string>,
    ) => Promise<Record<string, CatalogListPart>>,
    private readonly check: (list: string, data: unknown) => void,
  ) {}

  /** The content of each stored list, or null before the first sync. */
  async readLocal(): Promise<Record<string, unknown> | null> {
    const { rows, start } = await readRows<StoredRow>(this.store, this.name);
    return start.since === null ? null : Object.fromEntries(rows.map(([list, { data }]) => [list, data]));
  }

  /** The content of each list asked for, or null for one that is not held. */
  async sync(lists: readonly string[]): Promise<Record<string, unknown>> {
    const held = await this.runs.run(lists);
    return Object.fromEntries(lists.map((list) => [list, held.get(list)?.data ?? null]));
  }

  private async doSync(lists: readonly string[]): Promise<Map<string, StoredList>> {
    const { rows, start } = await readRows<StoredRow>(this.store, this.name);
    const held = new Map(rows);
    const knownHashes: Record<string, string> = {};
    for (const list of lists) {
      const hash = held.get(list)?.hash;
      if (hash) knownHashes[list] = hash;
    }

    const parts = await this.fetchParts(lists, knownHashes);
    const upserts: [string, string][] = [];
    for (const list of lists) {
      const part = parts[list];
      if (!part || (!part.forbidden && !part.changed)) continue;
      const stored = part.forbidden
        ? { hash: null, data: null }
        : { hash: part.hash, data: part.data ?? null };
      if (stored.data !== null) this.check(list, stored.data);
      held.set(list, stored);
      upserts.push([list, JSON.stringify([list, stored] satisfies StoredRow)]);
    }
    await this.store.apply(this.name, upserts, [], new Date().toISOString(), start);
    return held;
  }
}

import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';

import { readRows, rowsOrNone } from './read-rows';
import { reportUnreadable } from './report-unreadable';
import { problemOf, type UnreadableRecord } from './row-schema';
import { storeAnswer } from './store-answer';
import { SyncRuns } from './sync-runs';

const ListsDtoSchema = z.object({
  parts: z.record(
    z.string(),
    z.object({
      hash: z.string().nullable(),
      /** False when the hash that was sent is still current; the content is then left out. */
      changed: z.boolean(),
      data: z.unknown().optional(),
      /** The user may not read this list. */
      forbidden: z.boolean().optional(),
    }),
  ),
});

interface StoredList {
  hash: string | null;
  /** As the server sent it. */
  data: unknown;
}

type StoredRow = [list: string, StoredList];

/** Null for a list that is not held. */
type Contents<Lists, Name extends keyof Lists> = { [List in Name]: Lists[List] | null };

/**
 * Mirrors small server lists, each replaced whole when its hash is no longer current. One that this version of the app
 * can't read keeps its former content and hash, so that the server sends it again.
 */
export class HashSyncedLists<Lists extends Record<string, unknown>> {
  private readonly runs = new SyncRuns<readonly (keyof Lists & string)[], Map<string, StoredList>>(
    (lists) => this.doSync(lists),
    (shared, asked) => asked.every((list) => shared.includes(list)),
  );

  /** `fetchLists` gives the server's answer as it is. */
  constructor(
    private readonly store: SqliteRowStore,
    private readonly name: string,
    private readonly schemas: { [List in keyof Lists]: z.ZodType<Lists[List]> },
    private readonly fetchLists: (body: {
      knownHashes: Record<string, string>;
      lists: readonly string[];
    }) => Promise<unknown>,
  ) {}

  /** Null before the first sync of any list, and of each of those that are needed. */
  async readLocal(
    needed: readonly (keyof Lists & string)[] = [],
  ): Promise<Contents<Lists, keyof Lists> | null> {
    const { rows, start } = await readRows<StoredRow>(this.store, this.name);
    const lists: (keyof Lists)[] = Object.keys(this.schemas);
    const held = new Map(rows.values());
    const isKnown = start.since !== null && needed.every((list) => held.has(list));
    return isKnown ? this.contents(lists, held) : null;
  }

  async sync<Name extends keyof Lists & string>(lists: readonly Name[]): Promise<Contents<Lists, Name>> {
    return this.contents(lists, await this.runs.run(lists));
  }

  private async doSync(lists: readonly string[]): Promise<Map<string, StoredList>> {
    const { rows, start } = await rowsOrNone(readRows<StoredRow>(this.store, this.name));
    const held = new Map(rows.values());
    const knownHashes: Record<string, string> = {};
    for (const list of lists) {
      const stored = held.get(list);
      // What an earlier version of the app stored may be unreadable to this one: it is asked for anew.
      if (stored?.hash && !this.read(list, stored.data).error) knownHashes[list] = stored.hash;
    }

    const { parts } = ListsDtoSchema.parse(await this.fetchLists({ knownHashes, lists }));
    const upserts: [string, string][] = [];
    const unreadable: UnreadableRecord[] = [];
    for (const list of lists) {
      const part = parts[list];
      if (!part || (!part.forbidden && !part.changed)) continue;
      const received = part.forbidden
        ? { hash: null, data: null }
        : { hash: part.hash, data: part.data ?? null };
      const { error } = this.read(list, received.data);
      if (error) {
        unreadable.push({ id: list, problem: problemOf(error) });
        continue;
      }
      held.set(list, received);
      upserts.push([list, JSON.stringify([list, received] satisfies StoredRow)]);
    }
    if (unreadable.length > 0 && !lists.some((list) => held.has(list))) {
      // Stored, it would pass for a server that has nothing.
      reportUnreadable(this.name, unreadable);
      throw new Error(`${this.name}: la respuesta no se puede leer`);
    }
    const syncedAt = new Date().toISOString();
    await storeAnswer(this.store, [
      { collection: this.name, upserts, removedIds: [], unreadable, syncedAt, start },
    ]);
    return held;
  }

  private contents<Name extends keyof Lists>(
    lists: readonly Name[],
    held: ReadonlyMap<string, StoredList>,
  ): Contents<Lists, Name> {
    const entries = lists.map((list) => [list, this.read(list, held.get(String(list))?.data).data ?? null]);
    return Object.fromEntries(entries) as Contents<Lists, Name>;
  }

  /** No content is no problem: the server has none, or the user may not read it. */
  private read(list: keyof Lists, data: unknown) {
    return this.schemas[list].nullish().safeParse(data);
  }
}

import { z } from 'zod';

import type { SqliteRowStore } from '#/core/database/row-store';

import { readEach } from './read-each';
import { readRows, rowsOrNone } from './read-rows';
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

/** Null for a list that the server doesn't have, that the user may not read, or that is not held. */
type Contents<Lists, Name extends keyof Lists> = { [List in Name]: Lists[List] | null };

interface Synced {
  held: ReadonlyMap<string, StoredList>;
  /** The lists that came in a form that this version of the app can't read. */
  unread: readonly string[];
}

/**
 * Mirrors small server lists, each replaced whole when its hash is no longer current. Records that this version of the
 * app can't read are left out. What can't be read at all, or only counts whole (`wholeList`), keeps its former content
 * and hash, so that the server sends it again.
 */
export class HashSyncedLists<Lists extends Record<string, unknown>> {
  private readonly runs = new SyncRuns<readonly (keyof Lists & string)[], Synced>(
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

  /** Null as long as the device lacks one of those that are needed. */
  async readLocal(needed: readonly (keyof Lists & string)[]): Promise<Contents<Lists, keyof Lists> | null> {
    const { rows } = await readRows<StoredRow>(this.store, this.name);
    const lists: (keyof Lists)[] = Object.keys(this.schemas);
    const held = new Map(rows.values());
    const contents = this.contents(lists, held);
    // Of those without content, only one that the server doesn't have either.
    const isKnown = (list: keyof Lists & string) => contents[list] !== null || held.get(list)?.data === null;
    return needed.every(isKnown) ? contents : null;
  }

  /** Fails when one of them can't be read and has no former content. */
  async sync<Name extends keyof Lists & string>(lists: readonly Name[]): Promise<Contents<Lists, Name>> {
    const { contents, unread } = await this.syncEach(lists);
    if (unread.some((list) => contents[list] === null)) {
      throw new Error(`${this.name}: la respuesta no se puede leer`);
    }
    return contents;
  }

  /** Also names those that can't be read: their content is the former one, or null. */
  async syncEach<Name extends keyof Lists & string>(
    lists: readonly Name[],
  ): Promise<{ contents: Contents<Lists, Name>; unread: Name[] }> {
    const { held, unread } = await this.runs.run(lists);
    return { contents: this.contents(lists, held), unread: lists.filter((list) => unread.includes(list)) };
  }

  private async doSync(lists: readonly string[]): Promise<Synced> {
    const { rows, askFrom, start } = await rowsOrNone(readRows<StoredRow>(this.store, this.name));
    const held = new Map(rows.values());
    const written = new Set<string>();
    if (askFrom === null) {
      // Another build of the app stored them: each is asked for anew, now or when somebody needs it.
      for (const [list, { data }] of held) {
        held.set(list, { hash: null, data });
        written.add(list);
      }
    }
    const knownHashes: Record<string, string> = {};
    for (const list of lists) {
      const hash = held.get(list)?.hash;
      if (hash) knownHashes[list] = hash;
    }

    const { parts } = ListsDtoSchema.parse(await this.fetchLists({ knownHashes, lists }));
    const unread: string[] = [];
    const unreadable: UnreadableRecord[] = [];
    for (const list of lists) {
      const part = parts[list];
      // A server that doesn't know a list has none.
      const isNews = part ? part.forbidden || part.changed : !held.has(list);
      if (!isNews) continue;
      const received =
        part && !part.forbidden ? { hash: part.hash, data: part.data ?? null } : { hash: null, data: null };
      const { error } = this.read(list, received.data, unreadable);
      if (error) {
        unreadable.push({ id: list, problem: problemOf(error) });
        unread.push(list);
        continue;
      }
      held.set(list, received);
      written.add(list);
    }
    const upserts = [...written].map(
      (list) => [list, JSON.stringify([list, held.get(list)!] satisfies StoredRow)] as const,
    );
    const syncedAt = new Date().toISOString();
    await storeAnswer(this.store, [
      { collection: this.name, upserts, removedIds: [], unreadable, syncedAt, start },
    ]);
    return { held, unread };
  }

  private contents<Name extends keyof Lists>(
    lists: readonly Name[],
    held: ReadonlyMap<string, StoredList>,
  ): Contents<Lists, Name> {
    const entries = lists.map((list) => [list, this.read(list, held.get(String(list))?.data).data ?? null]);
    return Object.fromEntries(entries) as Contents<Lists, Name>;
  }

  /** No content is no problem: the server has none, or the user may not read it. */
  private read(
    list: keyof Lists,
    data: unknown,
    leftOut: UnreadableRecord[] = [],
  ): { data?: unknown; error?: z.ZodError } {
    const schema: z.ZodType = this.schemas[list];
    const isWhole = !(schema instanceof z.ZodArray) || schema.meta()?.isWhole;
    if (isWhole || !Array.isArray(data)) return schema.nullish().safeParse(data);
    const { rows, unreadable } = readEach(schema.element as z.ZodType, data);
    leftOut.push(...unreadable);
    return { data: rows };
  }
}

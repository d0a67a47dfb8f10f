/** A record as JSON, null before it was there and once it is gone. */
interface Trace {
  text: string | null;
  changedAt: string;
}

export interface Change extends Trace {
  id: string;
  formerText: string | null;
}

/** What the app knows when it asks for what is new. */
interface Known {
  knownIds: readonly string[];
  since: string | null;
}

export interface PageRequest {
  since?: string | null;
  cursor?: string | null;
  pageSize: number;
}

/**
 * Knows when each record of a list changed or went, by comparing with how it was the last time, so that whoever
 * changes one has nothing to report.
 */
export class Traces {
  private readonly lists = new Map<string, Map<string, Trace>>();

  constructor(private readonly now: () => string) {}

  /** Gives what has changed since the last call. */
  update<Item>(list: string, items: readonly Item[], idOf: (item: Item) => string): Change[] {
    const traces = this.of(list);
    const texts = new Map(items.map((item) => [idOf(item), JSON.stringify(item)]));
    const ids = [...new Set([...traces.keys(), ...texts.keys()])].filter(
      (id) => (traces.get(id)?.text ?? null) !== (texts.get(id) ?? null),
    );
    const changedAt = ids.length > 0 ? this.now() : '';
    return ids.map((id) => {
      const trace = { text: texts.get(id) ?? null, changedAt };
      const formerText = traces.get(id)?.text ?? null;
      traces.set(id, trace);
      return { id, formerText, ...trace };
    });
  }

  of(list: string): Map<string, Trace> {
    const traces = this.lists.get(list) ?? new Map<string, Trace>();
    this.lists.set(list, traces);
    return traces;
  }

  /** A part of what changed since a sync. What isn't wanted is told as removed: it may have been wanted before. */
  page<Row>(list: string, { since, cursor, pageSize }: PageRequest, isWanted: (row: Row) => boolean) {
    // All parts are of one sync: what changes meanwhile comes with the next one.
    const [syncedAt = this.now()] = cursor?.split('/') ?? [];
    const lastId = cursor?.slice(`${syncedAt}/`.length) ?? '';
    const due = [...this.of(list)]
      .filter(([id, { changedAt }]) => id > lastId && (!since || changedAt > since))
      .map(([id, { text }]) => {
        const row = text === null ? null : (JSON.parse(text) as Row);
        return { id, row: row && isWanted(row) ? row : null };
      })
      .filter(({ row }) => row || since)
      .sort((a, b) => (a.id < b.id ? -1 : 1));
    const page = due.slice(0, pageSize);
    return {
      changed: page.flatMap(({ row }) => row ?? []),
      removedIds: page.flatMap(({ id, row }) => (row ? [] : id)),
      syncedAt,
      nextCursor: due.length > pageSize ? `${syncedAt}/${page.at(-1)!.id}` : null,
    };
  }
}

/** Tells what changed since a sync, to an app that says which records it holds. */
export function trackChanges(now: () => string) {
  const traces = new Traces(now);

  return function changesOf<Item>(
    list: string,
    items: readonly Item[],
    idOf: (item: Item) => string,
    { knownIds, since }: Known,
  ) {
    traces.update(list, items, idOf);
    const known = traces.of(list);
    const changed = items.filter((item) => {
      const id = idOf(item);
      return !since || known.get(id)!.changedAt > since || !knownIds.includes(id);
    });
    return { changed, removedIds: knownIds.filter((id) => !known.get(id)?.text) };
  };
}

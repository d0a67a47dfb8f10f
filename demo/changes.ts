/** What the app knows when it asks for what is new. */
interface Known {
  knownIds: readonly string[];
  since: string | null;
}

/**
 * Tells what changed since a sync by comparing with what the syncs before it saw, so that whoever changes a record has
 * nothing to report.
 */
export function trackChanges(now: () => string) {
  const seen = new Map<string, { text: string; changedAt: string }>();

  return function changesOf<Item>(
    list: string,
    items: readonly Item[],
    idOf: (item: Item) => string,
    { knownIds, since }: Known,
  ) {
    const changed = items.filter((item) => {
      const key = `${list}/${idOf(item)}`;
      const text = JSON.stringify(item);
      const last = seen.get(key);
      const changedAt = last?.text === text ? last.changedAt : now();
      seen.set(key, { text, changedAt });
      return !since || changedAt > since || !knownIds.includes(idOf(item));
    });
    const ids = new Set(items.map(idOf));
    return { changed, removedIds: knownIds.filter((id) => !ids.has(id)) };
  };
}

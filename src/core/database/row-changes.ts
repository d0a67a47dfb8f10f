type Listener = (collections: readonly string[]) => void;

const listeners = new Set<Listener>();
/** What the read that runs right now has asked for. */
let asked: Set<string> | null = null;

/** Hears of the collections whose rows have changed. Gives the function that ends it. */
export function onRowsChanged(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function tellRowsChanged(collections: readonly string[]): void {
  // Those who begin to listen meanwhile have not missed it.
  for (const listener of [...listeners]) listener(collections);
}

/**
 * Gives what the read gives, with the names of the collections that it asks for before its first wait. When their rows
 * change meanwhile, it reads again.
 */
export async function withCollections<Data>(
  read: () => Promise<Data>,
): Promise<{ data: Data; collections: string[] }> {
  const collections = new Set<string>();
  asked = collections;
  let reading: Promise<Data>;
  try {
    reading = read();
  } finally {
    asked = null;
  }
  let isOld = false;
  const stop = onRowsChanged((changed) => {
    isOld ||= changed.some((name) => collections.has(name));
  });
  const data = await reading.finally(stop);
  return isOld ? withCollections(read) : { data, collections: [...collections] };
}

export function noteRowsAsked(collection: string): void {
  asked?.add(collection);
}

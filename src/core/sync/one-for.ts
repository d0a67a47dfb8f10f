/** The collection that stands for the name; creates it the first time. */
export function oneFor<Collection>(
  collections: Map<string, Collection>,
  name: string,
  create: (name: string) => Collection,
): Collection {
  const collection = collections.get(name) ?? create(name);
  collections.set(name, collection);
  return collection;
}

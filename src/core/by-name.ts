const spanish = new Intl.Collator('es', { sensitivity: 'base' });

/** The order of what the business has named, whatever language the device speaks. */
export function byName(a: { name: string }, b: { name: string }): number {
  return spanish.compare(a.name, b.name);
}

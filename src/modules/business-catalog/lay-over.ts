/** What a record becomes with changes over it. A field that is undefined is none of them. */
export function layOver<Fields extends object>(
  record: Partial<Fields> | undefined,
  changes: Fields,
): Partial<Fields> {
  const changed = Object.entries(changes).filter(([, value]) => value !== undefined);
  return { ...record, ...Object.fromEntries(changed) };
}

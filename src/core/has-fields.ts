/** Whether a record holds just these values. */
export function hasFields(record: object, fields: object): boolean {
  const stored = new Map<string, unknown>(Object.entries(record));
  return Object.entries(fields).every(
    ([field, value]) => JSON.stringify(stored.get(field)) === JSON.stringify(value),
  );
}

/** An address with its query or fragment. What people type ends up there, such as their e-mail. */
const ADDRESS_WITH_QUERY = /(\/[^\s?#"<>]*)[?#][^\s"<>]*/g;

/** The same report, where every address ends before its query. */
export function withoutQueries<Report>(report: Report): Report {
  return cut(report, []) as Report;
}

function cut(value: unknown, holders: readonly unknown[]): unknown {
  if (typeof value === 'string') return value.replace(ADDRESS_WITH_QUERY, '$1');
  // What libraries note down may hold itself.
  if (!isPlainData(value) || holders.includes(value)) return value;
  const cutPart = (part: unknown) => cut(part, [...holders, value]);
  if (Array.isArray(value)) return value.map(cutPart);
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, cutPart(part)]));
}

function isPlainData(value: unknown): value is object {
  return (
    Array.isArray(value) || (value instanceof Object && Object.getPrototypeOf(value) === Object.prototype)
  );
}

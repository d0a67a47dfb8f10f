/**
 * An address path in which each value is one segment of its own, whatever it holds:
 * apiPath`/api/bookings/${id}/confirm`.
 */
export function apiPath(texts: TemplateStringsArray, ...values: string[]): string {
  return texts.reduce((path, text, index) => path + segment(values[index - 1] ?? '') + text);
}

function segment(value: string): string {
  // An address resolves these away, encoded or not, and would then name something else.
  if (value === '' || value === '.' || value === '..')
    throw new Error(`"${value}" can't stand in an address`);
  return encodeURIComponent(value);
}

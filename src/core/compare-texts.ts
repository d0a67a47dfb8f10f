/**
 * The order of ids, dates and times of day. `localeCompare` is for what people have named: on Android it takes so long
 * that a list of thousands would hold the app up for seconds.
 */
export function compareTexts(a: string, b: string): number {
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

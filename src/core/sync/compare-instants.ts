const INSTANT = /^(\d{4}-\d\d-\d\dT\d\d:\d\d(?::\d\d)?)(?:\.(\d+))?(Z|[+-]\d\d:\d\d)?$/;

/**
 * Negative when `a` is earlier than `b`, positive when it is later. The server counts in units of 100 nanoseconds,
 * which date parsers cut off or refuse, so the fraction is read apart. Other texts compare as texts.
 */
export function compareInstants(a: string, b: string): number {
  const [first, second] = [parse(a), parse(b)];
  if (!first || !second) return a.localeCompare(b);
  return first.seconds - second.seconds || first.fraction - second.fraction;
}

function parse(text: string): { seconds: number; fraction: number } | null {
  const [, time, fraction = '', zone = ''] = INSTANT.exec(text) ?? [];
  const seconds = Date.parse(`${time}${zone}`);
  return Number.isNaN(seconds) ? null : { seconds, fraction: Number(fraction.padEnd(7, '0').slice(0, 7)) };
}

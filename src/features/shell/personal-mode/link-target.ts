type Params = Record<string, string | string[] | undefined>;

/** The address that leads back to the current route: its path, and of its parameters those that aren't in the path. */
export function linkTarget(pathname: string, segments: string[], params: Params): string {
  const inPath = new Set(segments.map((segment) => /^\[(?:\.\.\.)?(.+)\]$/.exec(segment)?.[1]));
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(params)) {
    if (inPath.has(name) || value === undefined) continue;
    for (const item of [value].flat()) query.append(name, item);
  }
  const text = query.toString();
  return text ? `${pathname}?${text}` : pathname;
}

export const TOKEN = /\{\{[^}]*\}\}/g;

/** A token that can stand for a value. */
export const VARIABLE = /\{\{\s*([A-Za-z0-9_]+)\s*\}\}/g;

/** Changes what stands between the tokens, which stay as they are. */
export function changeAroundTokens(text: string, change: (stretch: string) => string): string {
  const tokens = text.match(TOKEN) ?? [];
  return text
    .split(TOKEN)
    .map((stretch, index) => change(stretch) + (tokens[index] ?? ''))
    .join('');
}

/** The variables in a text that aren't among those allowed, each once. None while nobody knows those (null). */
export function unknownTokens(text: string, allowed: ReadonlySet<string> | null): string[] {
  if (!allowed) return [];
  const names = new Set(Array.from(text.matchAll(VARIABLE), ([, name]) => name!));
  return [...names].filter((name) => !allowed.has(name));
}

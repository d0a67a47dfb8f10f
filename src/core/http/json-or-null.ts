/** For texts that may be anything: what isn't JSON counts as nothing. */
export function jsonOrNull(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

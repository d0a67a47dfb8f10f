/** What was put into a list (true) or taken out of it (false). The rest stays as others have left it. */
export type Toggles = Readonly<Record<string, boolean>>;

export function withToggles(ids: readonly string[], toggles: Toggles): string[] {
  const added = Object.keys(toggles).filter((id) => toggles[id] && !ids.includes(id));
  return [...ids.filter((id) => toggles[id] !== false), ...added];
}

/** What a form that hands over its whole list has changed in it. */
export function togglesBetween(former: readonly string[], chosen: readonly string[]): Toggles {
  const removed = former.filter((id) => !chosen.includes(id)).map((id) => [id, false] as const);
  const added = chosen.filter((id) => !former.includes(id)).map((id) => [id, true] as const);
  return Object.fromEntries([...removed, ...added]);
}

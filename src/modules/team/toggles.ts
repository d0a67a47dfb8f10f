/** What was put into a list (true) or taken out of it (false). The rest stays as others have left it. */
export type Toggles = Readonly<Record<string, boolean>>;

export function withToggles(ids: readonly string[], toggles: Toggles): string[] {
  const added = Object.keys(toggles).filter((id) => toggles[id] && !ids.includes(id));
  return [...ids.filter((id) => toggles[id] !== false), ...added];
}

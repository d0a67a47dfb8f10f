/**
 * What somebody has changed of a record; all of a new one (null). Fields that make sense only together are a group:
 * when one is changed, all of them count.
 */
export function changesBetween<Fields extends object>(
  former: Partial<Fields> | null,
  chosen: Fields,
  groups: readonly (readonly (keyof Fields)[])[] = [],
): Partial<Fields> {
  const isChanged = (field: keyof Fields) =>
    JSON.stringify(former?.[field]) !== JSON.stringify(chosen[field]);
  const isSent = (field: keyof Fields) =>
    (groups.find((group) => group.includes(field)) ?? [field]).some(isChanged);
  const changed = Object.entries(chosen).filter(([field]) => isSent(field as keyof Fields));
  return Object.fromEntries(changed) as Partial<Fields>;
}

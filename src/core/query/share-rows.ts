import { replaceEqualDeep } from '@tanstack/react-query';

/**
 * Keeps the objects that are shown for whatever is still the same, so that only what changed is drawn again. A row is
 * told by its id: told by its place, all rows after one that is gone would be new.
 */
export function shareRows(shown: unknown, next: unknown): unknown {
  if (!haveIds(shown) || !haveIds(next)) return replaceEqualDeep(shown, next);
  const isSame = (rows: readonly unknown[]) =>
    rows.length === shown.length && rows.every((row, index) => row === shown[index]);
  if (isSame(next)) return shown;

  const shownById = new Map(shown.map((row) => [row.id, row]));
  const rows = next.map((row) => replaceEqualDeep(shownById.get(row.id), row));
  return isSame(rows) ? shown : rows;
}

function haveIds(data: unknown): data is { id: unknown }[] {
  return Array.isArray(data) && data.every((row) => Object.hasOwn(Object(row), 'id'));
}

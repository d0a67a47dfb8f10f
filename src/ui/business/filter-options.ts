import { searchable } from '#/core/searchable';

export interface ChipOption {
  id: string;
  /** Shown on the chip, and searched. */
  name: string;
}

/** What is chosen comes first, whatever is searched for. */
export function filterOptions<Option extends ChipOption>(
  options: readonly Option[],
  search: string,
  chosenIds: readonly string[],
): Option[] {
  const text = searchable(search);
  const chosen = new Set(chosenIds);
  return [
    ...options.filter(({ id }) => chosen.has(id)),
    ...options.filter(({ id, name }) => !chosen.has(id) && searchable(name).includes(text)),
  ];
}

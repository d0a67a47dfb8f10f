import { searchable } from '#/core/searchable';
import type {
  CategoryChoice,
  CategoryTag,
  ServiceCategoryChoices,
} from '#/modules/business-catalog/records/catalog-schemas';
import { localizedName } from '#/ui/format/localized-name';

export interface CategorySection {
  tag: CategoryTag;
  categories: CategoryChoice[];
}

/** The categories that the query finds, under each of their tags. */
export function buildSections(
  { tags, categories }: ServiceCategoryChoices,
  query: string,
  language: string,
): CategorySection[] {
  const wanted = searchable(query);
  const byName = (a: CategoryTag, b: CategoryTag) =>
    localizedName(a, language).localeCompare(localizedName(b, language), language);
  const found = categories
    .filter((category) => searchable(localizedName(category, language)).includes(wanted))
    .sort(byName);
  return [...tags]
    .sort(byName)
    .map((tag) => ({ tag, categories: found.filter(({ tagIds }) => tagIds.includes(tag.id)) }))
    .filter((section) => section.categories.length > 0);
}

/** In the company's order. Some may no longer be offered to businesses of its kind. */
export function chosenCategories({ selectedIds, categories }: ServiceCategoryChoices): CategoryChoice[] {
  return selectedIds.flatMap((id) => categories.find((category) => category.id === id) ?? []);
}

/** Puts those that people see in their new order; the others keep their places among them. */
export function reorderChosen(selectedIds: readonly string[], seenIds: readonly string[]): string[] {
  const next = [...seenIds];
  return selectedIds.map((id) => (seenIds.includes(id) ? next.shift()! : id));
}

/** A chosen category stays as long as it has services. */
export function isLocked({ selectedIds }: ServiceCategoryChoices, category: CategoryChoice): boolean {
  return category.serviceCount > 0 && selectedIds.includes(category.id);
}

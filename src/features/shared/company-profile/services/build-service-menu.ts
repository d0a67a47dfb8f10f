import type { CatalogService, ServiceCatalog } from '#/modules/booking-flow';

export interface ServiceMenuSection {
  /** Null for the services whose category isn't known. */
  category: ServiceCatalog['categories'][number] | null;
  services: CatalogService[];
}

/** The services by category, each in alphabetical order. */
export function buildServiceMenu({ categories, services }: ServiceCatalog): ServiceMenuSection[] {
  const sorted = [...services].sort((a, b) => a.name.localeCompare(b.name));
  const known = new Set(categories.map(({ id }) => id));
  return [
    ...[...categories]
      .sort((a, b) => a.sortOrder - b.sortOrder)
      .map((category) => ({
        category,
        services: sorted.filter(({ categoryId }) => categoryId === category.id),
      })),
    { category: null, services: sorted.filter(({ categoryId }) => !known.has(categoryId)) },
  ].filter((section) => section.services.length > 0);
}

import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

export interface CategoriesChange {
  /** What the company offers before, and is to offer after it, in its order. */
  formerIds: string[];
  ids: string[];
}

export class SetServiceCategoriesUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /**
   * The server replaces the whole list, so what colleagues have added or taken away meanwhile is kept. Gives the ids as
   * the company has them then.
   */
  async execute(companyId: string, { formerIds, ids }: CategoriesChange): Promise<string[]> {
    const { selectedIds } = await this.catalog.getCategoryChoices(companyId);
    const kept = ids.filter((id) => selectedIds.includes(id) || !formerIds.includes(id));
    const added = selectedIds.filter((id) => !formerIds.includes(id));
    return this.catalog.setCategories(companyId, [...new Set([...kept, ...added])]);
  }
}

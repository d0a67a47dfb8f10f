import { settleRepeatable } from '#/core/query/settle-write';
import { togglesBetween, withToggles } from '#/core/toggles';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { reorderChosen } from './category-choices';

export interface CategoriesChange {
  /** What the company offers before, and is to offer after it, in its order. */
  formerIds: string[];
  ids: string[];
}

export class SetServiceCategoriesUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /**
   * The server replaces the whole list, so what colleagues have added, taken away or moved meanwhile is kept. Gives the
   * ids as the company has them then.
   */
  execute(companyId: string, { formerIds, ids }: CategoriesChange): Promise<string[]> {
    return settleRepeatable(async () => {
      const { selectedIds } = await this.catalog.getCategoryChoices(companyId);
      const chosen = withToggles(selectedIds, togglesBetween(formerIds, ids));
      const wanted = [...new Set(ids)];
      const among = (others: readonly string[]) => (id: string) => others.includes(id);
      const isMoved = wanted.filter(among(formerIds)).join() !== formerIds.filter(among(wanted)).join();
      const next = isMoved ? reorderChosen(chosen, wanted.filter(among(chosen))) : chosen;
      return this.catalog.setCategories(companyId, next);
    });
  }
}

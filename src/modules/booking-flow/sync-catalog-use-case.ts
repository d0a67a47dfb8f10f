import type { ServiceCatalog } from './catalog-schemas';
import type { DeltaCatalogRepository } from './delta-catalog-repository';

export class SyncCatalogUseCase {
  constructor(private readonly catalogs: DeltaCatalogRepository) {}

  execute(companyId: string): Promise<ServiceCatalog> {
    return this.catalogs.sync(companyId);
  }
}

import type { ServiceCatalog } from './catalog-schemas';
import type { DeltaCatalogRepository } from './delta-catalog-repository';

export class GetLocalCatalogUseCase {
  constructor(private readonly catalogs: DeltaCatalogRepository) {}

  execute(companyId: string): Promise<ServiceCatalog | null> {
    return this.catalogs.getLocal(companyId);
  }
}

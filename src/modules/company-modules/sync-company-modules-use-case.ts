import type { DeltaCompanyModulesRepository } from './delta-company-modules-repository';
import type { CompanyModule } from './schemas';

export class SyncCompanyModulesUseCase {
  constructor(private readonly modules: DeltaCompanyModulesRepository) {}

  execute(companyId: string): Promise<CompanyModule[]> {
    return this.modules.sync(companyId);
  }
}

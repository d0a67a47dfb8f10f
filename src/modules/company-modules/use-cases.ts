import type { DeltaCompanyModulesRepository } from './delta-company-modules-repository';
import type { CompanyModule } from './schemas';

export class GetLocalCompanyModulesUseCase {
  constructor(private readonly modules: DeltaCompanyModulesRepository) {}

  execute(companyId: string): Promise<CompanyModule[] | null> {
    return this.modules.getLocal(companyId);
  }
}

export class SyncCompanyModulesUseCase {
  constructor(private readonly modules: DeltaCompanyModulesRepository) {}

  execute(companyId: string): Promise<CompanyModule[] | null> {
    return this.modules.sync(companyId);
  }
}

import type { Infrastructure } from '#/core/infrastructure';

import { DeltaCompanyModulesRepository } from './delta-company-modules-repository';
import { GetLocalCompanyModulesUseCase, SyncCompanyModulesUseCase } from './use-cases';

export function createCompanyModulesModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const modules = new DeltaCompanyModulesRepository(staffHttpClient, rowStore);
  return {
    getLocalCompanyModulesUseCase: new GetLocalCompanyModulesUseCase(modules),
    syncCompanyModulesUseCase: new SyncCompanyModulesUseCase(modules),
  };
}

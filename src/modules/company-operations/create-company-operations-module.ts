import type { Infrastructure } from '#/core/infrastructure';

import { SaveCompanyOperationsUseCase } from './save-company-operations-use-case';
import { SnapshotCompanyOperationsRepository } from './snapshot-company-operations-repository';
import { GetLocalCompanyOperationsUseCase, SyncCompanyOperationsUseCase } from './use-cases';

export function createCompanyOperationsModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const operations = new SnapshotCompanyOperationsRepository(staffHttpClient, rowStore);
  return {
    getLocalCompanyOperationsUseCase: new GetLocalCompanyOperationsUseCase(operations),
    syncCompanyOperationsUseCase: new SyncCompanyOperationsUseCase(operations),
    saveCompanyOperationsUseCase: new SaveCompanyOperationsUseCase(operations),
  };
}
